using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Opens the windows of events that are new, that ask for it, or that the player is reminded of; the most important first.</summary>
public sealed class ActionsWindowsByOrderVisualizer : BaseLiveOpsEventExecutor
{
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;

    [Authored] private string _analyticsFromData = "";

    public override bool NeedExecute() => !_liveOpsActionsLauncher.IsActionsForceShowBlocked && _liveOpsActionsLauncher.LaunchedActions.Any(NeedsWindow);

    public override async ValueTask ExecuteAsync(LiveOpsEventExecutionData executionData, CancellationToken cancellation)
    {
        // An action may end behind another's window, and a new one begin.
        while (_liveOpsActionsLauncher.GetSortedByShowPriorityActions().FirstOrDefault(NeedsWindow) is { } action)
        {
            await WaitMainWindowVisibleAsync(cancellation);
            var analyticsData =
                IsReminder(action) ? new OfferWindowAnalyticsData("session", "auto")
                : action.NeedShowNewActionWindow ? new OfferWindowAnalyticsData(_analyticsFromData, "start")
                : new OfferWindowAnalyticsData(_analyticsFromData, action.ExtraShowTargetType);
            if (IsReminder(action))
                _liveOpsActionsLauncher.ActionToReminderId = "";
            try
            {
                await action.ShowWindowAsync(analyticsData, needWaitForViewStackRelease: false, hidePreviousView: true, LayersId.Main);
            }
            finally
            {
                // One that can't open must not be tried for ever.
                action.OnWindowShowFirstTime();
                action.NeedExtraShowWindow = false;
            }
            action.TryCompletePendingFinishAfterExtraShow();
        }
    }

    private bool NeedsWindow(BaseLiveOpsAction action) =>
        action.NeedShowNewActionWindow || IsReminder(action) || action.NeedExtraShowWindow && (!IsLevelStart || action.IsExtraShowAllowedOnLevelStart);

    private bool IsReminder(BaseLiveOpsAction action) => action.ActionId == _liveOpsActionsLauncher.ActionToReminderId;
}
