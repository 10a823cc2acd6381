using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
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
    [Inject] private LiveOpsActionsLauncher _launcher = null!;

    private DailyTournamentAction? Race => LiveOpsActionLauncher.GetLaunchedLiveOpsAction<DailyTournamentAction>();

    protected override void OnStart()
    {
        ShowIfThereIsARace(null);
        _launcher.OnActionFinished += ShowIfThereIsARace;
        // The next one may begin as soon as the prize of this one is taken.
        _launcher.OnActionLaunched += ShowIfThereIsARace;
    }

    protected override void OnDestroy()
    {
        _launcher?.OnActionFinished -= ShowIfThereIsARace;
        _launcher?.OnActionLaunched -= ShowIfThereIsARace;
    }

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

    private void ShowIfThereIsARace(BaseLiveOpsAction? changed) => SceneObject.SetActive(Race is not null);

    private Task ShowMessage(NakamaTournamentState state) => state switch
    {
        NakamaTournamentState.NO_INTERNET => _systemMessages.ShowNoInternetConnection(needHidePreviousView: false),
        NakamaTournamentState.ERROR => _systemMessages.ShowUnknownError(needHidePreviousView: false),
        _ => Task.CompletedTask,
    };
}
