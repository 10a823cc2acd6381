using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Nakama;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.Framework.SystemMessages;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Opens the race of the day, or says why nobody knows yet who has won it. Without a race there is no button.</summary>
public sealed class ChampionsTournamentShowViewButton : ShowViewButton
{
    [Inject] private ISystemMessages _systemMessages = null!;
    [Inject] private ChampionsTournament _championsTournament = null!;

    private DailyTournamentAction? Race => LiveOpsActionLauncher.GetLaunchedLiveOpsAction<DailyTournamentAction>();

    protected override void OnStart()
    {
        SceneObject.SetActive(Race is not null);
        LiveOpsActionLauncher.OnDailyTournamentFinished += Hide;
    }

    protected override void OnDestroy() => LiveOpsActionLauncher.OnDailyTournamentFinished -= Hide;

    protected override void OnClickShowView()
    {
        if (!IsClickEnabled() || Race is not { IsFinished: false } race)
            return;
        if (race is { IsTimerFinished: false } or { IsQualificationInProgress: true } || _championsTournament.IsBanned)
        {
            base.OnClickShowView();
            return;
        }
        var state = race.TournamentStateByLastRequest;
        if (state == NakamaTournamentState.OK)
        {
            // Who closes the last board gets their prize.
            race.ShowWindowAsync(new OfferWindowAnalyticsData(LeagueStanding.OpenedFrom), false, true, LayersId.Main).Forget();
            return;
        }
        race.UpdateCurrentTournamentData();
        ShowMessage(state).Forget();
    }

    private void Hide() => SceneObject.SetActive(false);

    private Task ShowMessage(NakamaTournamentState state) => state switch
    {
        NakamaTournamentState.NO_INTERNET => _systemMessages.ShowNoInternetConnection(needHidePreviousView: false),
        NakamaTournamentState.ERROR => _systemMessages.ShowUnknownError(needHidePreviousView: false),
        _ => Task.CompletedTask,
    };
}
