using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.HollinOfUsko.LevelWindows;

namespace Orvat.HollinOfUsko.Nakama;

/// <summary>Leads back from a level of the league once the league is over.</summary>
public sealed class LevelStartHiderAfterTournamentComplete : BaseLiveOpsEventExecutor
{
    [Inject] private IChampionsTournament _championsTournament = null!;

    [Authored] private SceneObject _playLevelWindowObject = null!;

    public override bool NeedExecute() => !_championsTournament.IsActive;

    public override async ValueTask ExecuteAsync(LiveOpsEventExecutionData executionData, CancellationToken cancellation)
    {
        await WaitMainWindowVisibleAsync(cancellation);
        _playLevelWindowObject.GetComponent<IPlayLevelWindow>()?.CloseAndLoadSelectorScene();
    }
}
