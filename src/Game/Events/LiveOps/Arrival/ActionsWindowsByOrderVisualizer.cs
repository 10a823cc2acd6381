using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>
/// Opens the windows of events that ask for it, that the player is reminded of, or that are new; of these the most important first. What is too much for one visit stays due,
/// unless it is over and something else waits for its place: then it pays without a window, and the next level counts for what is new.
/// </summary>
public sealed class ActionsWindowsByOrderVisualizer : BaseLiveOpsEventExecutor
{
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;

    [Authored] private string _analyticsFromData = "";

    public override bool NeedExecute() =>
        _liveOpsActionsLauncher.LaunchedActions.Any(IsOver) || ActionsInTheWay.Count > 0 || !_liveOpsActionsLauncher.IsActionsForceShowBlocked && FindNext() is not null;

    public override async ValueTask ExecuteAsync(LiveOpsEventExecutionData executionData, CancellationToken cancellation)
    {
        // Whoever opened the last window before may keep the action for good.
        foreach (var action in _liveOpsActionsLauncher.LaunchedActions.Where(IsOver).ToList())
            action.TryCompletePendingFinishAfterExtraShow();
        // An action may end behind another's window, and a new one begin.
        while (!_liveOpsActionsLauncher.IsActionsForceShowBlocked && FindNext() is not null)
        {
            await WaitMainWindowVisibleAsync(cancellation);
            // Meanwhile it may have had its end.
            if (FindNext() is not { } action)
                break;
            _storyPointEvents.CountWindow();
            var analyticsData =
                IsReminder(action) ? new OfferWindowAnalyticsData("session", "auto")
                : action.NeedShowNewActionWindow ? new OfferWindowAnalyticsData(_analyticsFromData, "start")
                : new OfferWindowAnalyticsData(_analyticsFromData, action.ExtraShowTargetType);
            if (IsReminder(action))
            {
                _liveOpsActionsLauncher.ActionToReminderId = "";
                action.OnReminderShown();
            }
            var wasTimeUp = action.IsTimerFinished;
            try
            {
                await action.ShowWindowAsync(analyticsData, needWaitForViewStackRelease: false, hidePreviousView: true, LayersId.Main);
            }
            finally
            {
                // One that can't open must not be tried for ever.
                action.OnWindowShowFirstTime();
                // An end that came meanwhile has yet to be shown.
                action.NeedExtraShowWindow &= action.IsTimerFinished != wasTimeUp;
            }
            action.TryCompletePendingFinishAfterExtraShow();
        }
        foreach (var action in ActionsInTheWay)
            action.FinishUnseen();
    }

    private IReadOnlyList<BaseLiveOpsAction> ActionsInTheWay => _storyPointEvents.HasRoomForWindow ? [] : _liveOpsActionsLauncher.GetActionsInTheWay();

    /// <summary>What the player is owed comes before what is new.</summary>
    private BaseLiveOpsAction? FindNext() => _storyPointEvents.HasRoomForWindow
        ? _liveOpsActionsLauncher.GetSortedByShowPriorityActions().Where(NeedsWindow).OrderByDescending(action => action.NeedExtraShowWindow).FirstOrDefault()
        : null;

    /// <summary>What is long over ends by itself, in this very frame if nothing is open.</summary>
    private bool NeedsWindow(BaseLiveOpsAction action) =>
        action is not { IsLongOver: true, CanFinishUnseen: true }
        && (action.NeedShowNewActionWindow || IsReminder(action) || action.NeedExtraShowWindow && (!IsLevelStart || action.IsExtraShowAllowedOnLevelStart));

    private static bool IsOver(BaseLiveOpsAction action) => action.HasPendingFinishAfterExtraShow;

    private bool IsReminder(BaseLiveOpsAction action) => action.ActionId == _liveOpsActionsLauncher.ActionToReminderId;
}
