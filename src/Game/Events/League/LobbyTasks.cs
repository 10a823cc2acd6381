using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Leads into the league for the first time.</summary>
public sealed class LoadTournamentActionTask : FrameworkActionTask<ChampionsTournament>
{
    [Inject] private LeagueLobby _lobby = null!;

    protected override void OnExecute()
    {
        _lobby.LoadChampionsTournamentScene(LeagueLobby.FIRST_START_FROM_PARAMETR_FOR_CHAMPIONS_TOURNAMENT_LEVEL_START, true);
        EndAction();
    }
}

/// <summary>
/// In the lobby, welcomes the player. The board opens by itself for who sees it for the first time, where there is no race of the day, and when no level is offered
/// after it. Elsewhere it ends at once.
/// </summary>
public sealed class ShowChampionsTournamentWindowActionTask : FrameworkActionTask<IChampionsTournament>
{
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ILiveOpsActionLauncher _liveOpsActionLauncher = null!;

    protected override void OnExecute()
    {
        var needsBoard = _match3Module.IsStartLevelOnMatch3SceneInitializationBlocked
            && (_championsTournament.NeedShowLeaderboardTutorial || !_championsTournament.IsActive || !_liveOpsActionLauncher.IsDailyTournamentActive);
        _championsTournament.StartLobbyLogic(
            () =>
            {
                _championsTournament.CompleteLeaderboardTutorial();
                EndAction();
            },
            needsBoard);
    }
}

/// <summary>In the lobby, offers the league's next level. Elsewhere, and for who has left meanwhile, it ends at once.</summary>
public sealed class ShowChampionsTournamentLevelStartAction : FrameworkActionTask<IChampionsTournament>
{
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ILevelSelectors _levelSelectors = null!;

    protected override void OnExecute()
    {
        if (!_match3Module.IsStartLevelOnMatch3SceneInitializationBlocked || !_championsTournament.IsActive)
        {
            EndAction();
            return;
        }
        var from = _championsTournament.LevelStartOpenFrom;
        _championsTournament.LevelStartOpenFrom = "M3";
        _levelSelectors.ShowChampionsTournamentLevelStart(from, isPlayButtonEnabled: false, () => EndAction());
    }
}

/// <summary>Until the race of the day begins.</summary>
public sealed class WaitDailyTournamentStartActionTask : FrameworkActionTask<ILiveOpsActionLauncher>
{
    [Inject] private ILiveOpsActionLauncher _liveOpsActionLauncher = null!;

    protected override void OnExecute() => OnUpdate();

    protected override void OnUpdate()
    {
        if (_liveOpsActionLauncher.IsDailyTournamentActive)
            EndAction();
    }
}
