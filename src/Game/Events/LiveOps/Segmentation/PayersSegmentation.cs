/*
 * Drives whichever segmentation policy it is given and announces cohort changes as signals.
 * Purchases are gathered as they come and passed to the policy when the purchase completes, while
 * the launcher's check of actions triggers the policy's life check. Most steps run through
 * LogChange, which logs only if the saved state differs afterwards. A second class mirrors the
 * saved cohort into a technical analytics property.
 */
using System.Globalization;
using Orvat.Analytics.Tech;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Keeps the player in the cohort of those who buy alike: after each purchase, and before events look for whom they are.</summary>
public sealed class PayersSegmentation(
    IPayersSegmentationPolicy policy, CohortMigration migration, IInAppPurchasesModule purchases, LiveOpsActionsLauncher launcher, ISaveStateProvider saveStateProvider, SignalBus signalBus,
    IFeatureToggle featureToggle) : IInitializable, IDisposable
{
    /// <summary>
    /// Filled by OnPurchase and emptied by CountPurchases.
    /// </summary>
    private readonly List<PurchaseItemRuntimeData> _uncounted = [];

    private ILiveOpsActionsSave Save => saveStateProvider.LiveOpsActionsSave;

    /// <summary>
    /// Migration must precede the policy's initialization, which works with the saved cohort and,
    /// under the calendar rules, with the saved policy id.
    /// </summary>
    public void Initialize()
    {
        purchases.OnPurchase += OnPurchase;
        purchases.OnPurchaseCompleted += CountPurchases;
        launcher.OnLaunchActionsCheckStarted += RunLifeCheckNow;
        RunCohortMigration();
        policy.InitializeUserCohort(OnCohortChanged);
        LogState();
    }

    public void Dispose()
    {
        purchases.OnPurchase -= OnPurchase;
        purchases.OnPurchaseCompleted -= CountPurchases;
        launcher.OnLaunchActionsCheckStarted -= RunLifeCheckNow;
    }

    /// <summary>
    /// Neither policy reports a forced cohort, so the signal is sent from here. OnCohortChanged
    /// drops it if the cohort stayed the same.
    /// </summary>
    public void ForceSetUserCohort(string cohortName)
    {
        var former = Save.UserCohort;
        policy.ForceSetUserCohort(cohortName);
        OnCohortChanged(former, Save.UserCohort, "");
        LogState();
    }

    public void RunLifeCheckNow() => LogChange(() => policy.OnLaunchActionsCheckStarted(OnCohortChanged));

    /// <summary>Takes the player over from the rules of another variant of the calendar.</summary>
    public void RunCohortMigration() =>
        LogChange(() => migration.MigrateIfNeeded(SegmentationPolicyIds.FromFeatureToggle(featureToggle), Device.UtcNow, OnCohortChanged));

    public void ReinitializeUserCohort()
    {
        policy.InitializeUserCohort(OnCohortChanged);
        LogCalendarSegmentationState();
    }

    /// <summary>
    /// Shows the saved zero week flag beside one computed now. They can differ when time has passed
    /// since the policy last wrote the flag. An anchor below 1 means that no life has begun and
    /// prints as "none".
    /// </summary>
    public void LogCalendarSegmentationState()
    {
        var now = Device.UtcNow;
        var firstPlay = saveStateProvider.NarrativeUserSave;
        Log.Info(string.Create(CultureInfo.InvariantCulture,
            $"#PayersSegmentation# Calendar state: UserCohort={Save.UserCohort}, SegmentationPolicyId={Save.SegmentationPolicyId}, "
            + $"CohortDowngradeLag={Save.CohortDowngradeLag}, CohortLifeAnchorUtc={(Save.CohortLifeAnchorTicks < 1 ? "none" : $"{new DateTime(Save.CohortLifeAnchorTicks):u}")}, "
            + $"IsZeroWeek(save)={Save.IsZeroWeek}, IsZeroWeek(computed)={PaymentWeekClock.IsZeroWeek(Save.CohortLifeAnchorTicks, now)}, "
            + $"WeeksElapsed={PaymentWeekClock.WeeksElapsed(Save.CohortLifeAnchorTicks, now)}, MaxCheckInCurrentLife={Save.MaxCheckInCurrentLife}, "
            + $"HadConfirmingPurchaseInLife={Save.HadConfirmingPurchaseInLife}, "
            + $"FirstPlayUtc={(firstPlay.WasFirstSessionStartDateSaved ? $"{firstPlay.GetFirstSessionStartDate():u}" : "none")}, UtcNow={now:u}"));
    }

    private void OnPurchase(DefaultShopItemRuntimeData item, ITransaction[] goods)
    {
        // Shop items of other kinds have no part in segmentation.
        if (item is PurchaseItemRuntimeData purchase)
            _uncounted.Add(purchase);
    }

    /// <summary>An offer for the player's former cohort ends with that, and must know by then that it was bought.</summary>
    private void CountPurchases()
    {
        // One at a time and in order, since each purchase may change the cohort against which the
        // next is weighed.
        foreach (var purchase in _uncounted)
            LogChange(() => policy.OnPurchase(purchase.PriceInUsd, purchase.OrvatItemId, OnCohortChanged));
        _uncounted.Clear();
    }

    /// <summary>
    /// The bundle name becomes the signal's Type. It is empty when something other than a purchase
    /// moved the player.
    /// </summary>
    private void OnCohortChanged(string formerCohort, string cohort, string bundleName)
    {
        if (formerCohort != cohort)
            signalBus.Fire(new SegmentationChangeSignal(bundleName, formerCohort, cohort));
    }

    /// <summary>
    /// Signals go out while the step runs, so their listeners act before the new state is logged.
    /// </summary>
    private void LogChange(Action step)
    {
        var former = GetSnapshot();
        step();
        if (GetSnapshot() != former)
            LogState();
    }

    /// <summary>
    /// The policy id isn't part of it, so a migration that only stamps a new id writes no log line
    /// of its own here.
    /// </summary>
    private SegmentationSnapshot GetSnapshot() =>
        new(Save.UserCohort, Save.CohortDowngradeLag, Save.MaxCheckInCurrentLife, Save.HadConfirmingPurchaseInLife, Save.CohortLifeAnchorTicks, Save.IsZeroWeek);

    private void LogState() => Log.Info(
        $"#PayersSegmentation# UserCohort = {Save.UserCohort}, CohortDowngradeLag = {Save.CohortDowngradeLag}, SegmentationPolicyId = {Save.SegmentationPolicyId}");

    /// <summary>
    /// A record, because LogChange relies on comparison by value.
    /// </summary>
    private sealed record SegmentationSnapshot(
        string UserCohort, int CohortDowngradeLag, float MaxCheckInCurrentLife, bool HadConfirmingPurchaseInLife, long CohortLifeAnchorTicks, bool IsZeroWeek);
}

/// <summary>Tells the technical analytics which cohort the player is in.</summary>
public sealed class PayersSegmentationTechAnalyticsSender(ITechAnalytics techAnalytics, ISaveStateProvider saveStateProvider) : IInitializable, IDisposable
{
    /// <summary>
    /// The very object subscribed to, so that Dispose leaves the same one, whatever the provider
    /// returns by then.
    /// </summary>
    private ILiveOpsActionsSave? _heardSave;

    public void Initialize()
    {
        _heardSave = saveStateProvider.LiveOpsActionsSave;
        _heardSave.OnCohortChanged += Tell;
        // The event tells of later changes only, so the present cohort is sent once by hand.
        Tell(_heardSave.UserCohort);
    }

    /// <summary>
    /// Does nothing if Initialize never ran.
    /// </summary>
    public void Dispose() => _heardSave?.OnCohortChanged -= Tell;

    private void Tell(string cohort) => techAnalytics.SetUserProperty("payment_cohort", cohort);
}
