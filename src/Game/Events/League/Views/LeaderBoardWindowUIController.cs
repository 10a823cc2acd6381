using Orvat.Framework;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Who may not take part can ask why, and while the league is closed nobody plays there.</summary>
public sealed class LeaderBoardWindowUIController : FrameworkBehaviour<ChampionsTournament>
{
    [Inject] private ChampionsTournament _championsTournament = null!;

    [Authored] private SceneObject _playButton = null!;
    [Authored] private SceneObject _supportButton = null!;

    protected override void OnStart()
    {
        _supportButton.SetActive(_championsTournament.IsBanned);
        _playButton.SetActive(_championsTournament is { IsActive: true, IsBanned: false });
    }
}
