/*
 * Decides which window the contest opens and pays what is due before it opens. ShowWindowAsync
 * takes the first that applies: the prize of the previous contest, the prize of this one once its
 * timer has run out, or the main window. Both prize paths meet in
 * CarryOutRewardForPlaceAndShowRewardWindowAsync and differ in the callback that marks the prize
 * as settled. The tutorial runs apart from this and is remembered in the save.
 */
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>What the player sees when they turn to the contest: first what they have won, else how it goes on.</summary>
public sealed partial class WeeklyContestAction
{
    private const string TOURNAMENT_COMPLETE_ANALYTICS_FROM_DATA = "weekly_tournament_new_complete";

    private bool _isTutorialRunning;

    public override bool IsTutorial => _isTutorialRunning;

    public override async Task ShowWindowAsync(
        OfferWindowAnalyticsData analyticsData, bool needWaitForViewStackRelease, bool hidePreviousView, LayersId layersId)
    {
        if (needWaitForViewStackRelease)
            await ViewStack.WaitForStackRelease();
        // Asked after the wait, because the contest may have finished while other windows were
        // open.
        if (IsFinished)
            return;
        NeedExtraShowWindow = false;
        OnWindowShowFirstTime();
        if (NeedReceiveRewardForPrevContest)
            await CarryOutRewardForPrevContestAndShowRewardWindowAsync(analyticsData, hidePreviousView);
        else if (IsTimerFinished)
            await CarryOutRewardForCurrentTournamentPlaceAndShowRewardWindowAsync(analyticsData, needFinishAfterReward: true, hidePreviousView);
        else
            await ShowMainWindowAsync(analyticsData, hidePreviousView, layersId);
    }

    public override Task CarryOutRewardForCurrentTournamentPlaceAndShowRewardWindowAsync(bool needFinishAfterReward) =>
        CarryOutRewardForCurrentTournamentPlaceAndShowRewardWindowAsync(new OfferWindowAnalyticsData(""), needFinishAfterReward, hidePreviousView: true);

    public async Task ShowTutorial()
    {
        // Set before the cutscene is looked up, so one that is missing or breaks off counts as
        // shown too and IsTutorialDue stays false.
        Save.WasTutorialShown = true;
        var cutscene = new CutsceneDataStruct { Cutscene = _contest.Assets.GetAsset(_resources.CityTutorialReference), NeedLeaveHud = true };
        if (cutscene.IsEmpty)
        {
            LogException("Can't start tutorial because cutscene data is null or empty");
            return;
        }
        _isTutorialRunning = true;
        try
        {
            await _contest.CutScenes.PlayCutscene(cutscene);
        }
        finally
        {
            // Reset even if the cutscene throws, or IsTutorial would stay true.
            _isTutorialRunning = false;
        }
    }

    private async Task ShowMainWindowAsync(OfferWindowAnalyticsData analyticsData, bool hidePreviousView, LayersId layersId)
    {
        // Read before the model calls below, so that the window starts from the old marks whatever
        // these calls change in the state.
        var seen = new WeeklyContestLastVisibleData(State.LastVisibleCurrentUserPlace, State.LastVisibleTokens);
        var paid = Model.CarryOutProgressRewards();
        Model.OnShowWindow(StartDateTicks);
        await ViewStack.ShowGoods(
            _tokens, new ViewData(_resources.MainWindow, layersId, new DataProvider(this, analyticsData, seen)),
            paid.Select(reward => new Transaction(reward.TokenId, reward.Amount)), hidePreviousView);
    }

    private Task CarryOutRewardForPrevContestAndShowRewardWindowAsync(OfferWindowAnalyticsData analyticsData, bool hidePreviousView) =>
        CarryOutRewardForPlaceAndShowRewardWindowAsync(analyticsData, GetPrevPlace(), hidePreviousView, () =>
        {
            // Has to come before the update: CanJoinTournament stays false for the new contest
            // while the old prize is open.
            Save.IsPrevWeeklyRewardReceived = true;
            UpdateCurrentTournamentData();
        });

    private async Task CarryOutRewardForCurrentTournamentPlaceAndShowRewardWindowAsync(
        OfferWindowAnalyticsData analyticsData, bool needFinishAfterReward, bool hidePreviousView)
    {
        // Others went on until the end.
        await UpdateCurrentTournamentDataFromServerAsync(CancellationToken.None);
        // The contest may have ended during the request, for OnBoardUpdated finishes it when the
        // last board shows no prize.
        if (IsFinished || IsDisposed)
            return;
        // Read only after the update, since the last board can still move the player.
        var place = GetCurrentTournamentUserData().GetPlace();
        await CarryOutRewardForPlaceAndShowRewardWindowAsync(analyticsData, place, hidePreviousView, () =>
        {
            // Keeps a mark that was set before: for a place already paid HasPrize gives false, and
            // a plain assignment would clear it. It stands before Finish because OnFinish copies
            // it into the save as the previous contest's mark.
            State.IsPlacePaid |= HasPrize(place);
            if (needFinishAfterReward)
                Finish();
        });
    }

    /// <summary>All is paid and settled before the window opens: a game that ends while it is open must not pay again.</summary>
    private async Task CarryOutRewardForPlaceAndShowRewardWindowAsync(
        OfferWindowAnalyticsData analyticsData, int place, bool hidePreviousView, Action onCarryOutComplete)
    {
        // Looked up once and kept, since the callback may set IsPlacePaid, after which FindPrize
        // gives null.
        var prize = FindPrize(place);
        var transactions = prize is null ? [] : Pay(Model.GetRewardForPlace(prize), TOURNAMENT_COMPLETE_ANALYTICS_FROM_DATA);
        // Runs without a prize too, so a place that wins nothing is still settled and the contest
        // can finish; only the window is left out.
        onCarryOutComplete();
        if (prize is not null)
            await Purchases.ShowCustomPurchaseConfirmWindow(transactions, _resources.RewardWindow, hidePreviousView, new DataProvider(analyticsData, prize, this));
    }
}
