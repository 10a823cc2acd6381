using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Nakama;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Lets the day's race come first while it runs.</summary>
public sealed class ChampionsTournamentTabsButtons : TabsButtons
{
    [Inject] private ILiveOpsActionLauncher _launcher = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;

    [Authored] private Button _dailyTournamentButton = null!;

    public void ShowLanterns() => OnTabClick(base.GetIndexActiveButton());

    public override int GetIndexActiveButton() =>
        IsButtonShouldBeInactive(_dailyTournamentButton) || _championsTournament.NeedShowLeaderboardTutorial
            ? base.GetIndexActiveButton()
            : 1 + ButtonsTabs.ToList().IndexOf(_dailyTournamentButton);

    public override bool IsButtonShouldBeInactive(Button button) =>
        button == _dailyTournamentButton
        && (!_launcher.TryGetLaunchedLiveOpsAction<DailyTournamentAction>(out var race)
            || race.IsTimerFinished && race.TournamentStateByLastRequest != NakamaTournamentState.OK);
}
