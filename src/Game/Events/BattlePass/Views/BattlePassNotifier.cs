using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Counts the gifts that wait to be taken. Else it calls when the safe begins to fill, and when it is full.</summary>
public sealed class BattlePassNotifier : LiveOpsActionsNotifier
{
    /// <summary>How many gifts the icon has shown open so far.</summary>
    public int ShownOpenCount { get; set; }

    /// <summary>Until the icon has shown the points that filled it.</summary>
    public bool IsSafeCompletedNotificationBlocked { get; set; }

    protected override bool IsDefaultNotification(out int amount)
    {
        amount = Action is BattlePassAction pass ? pass.Track.CountUncollected(ShownOpenCount) : 0;
        return amount > 0;
    }

    protected override bool IsImportantNotification(BaseLiveOpsAction action) => base.IsImportantNotification(action)
        || action is BattlePassAction { IsTimerFinished: false } pass && (IsImportantNotificationBySafeStarted(pass) || IsImportantNotificationBySafeCompleted(pass));

    private bool IsImportantNotificationBySafeStarted(BattlePassAction pass) =>
        ShownOpenCount > pass.Track.MaxGlobalProgress && pass.SavedGlobalProgress.CurrentGlobalProgress < pass.Track.MaxGlobalProgress;

    private bool IsImportantNotificationBySafeCompleted(BattlePassAction pass) => !IsSafeCompletedNotificationBlocked
        && pass.Track.IsSafeCompleted && pass.SavedHudProgress.Safe.VisibleCollectedCrystalsForWindow != pass.Config.MaxSafeCrystals;
}
