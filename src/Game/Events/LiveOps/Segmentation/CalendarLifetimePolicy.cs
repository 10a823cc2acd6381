/*
 * Connects the calendar segmentation rules to the save. The engine only computes a new state from
 * an old one, so each entry point hands Change a step, and Change reads the state from the save,
 * runs the step, writes the result back and reports a new cohort. InitializeUserCohort has to run
 * after the migration, because it looks at the saved policy id.
 */
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Cohorts live by weeks. The save alone knows how things stand.</summary>
public sealed class CalendarLifetimePolicy(ISaveStateProvider saveStateProvider, PaymentSegmentationConfig config) : IPayersSegmentationPolicy
{
    private readonly CalendarLifetimeSegmentationEngine _engine = new(config);

    private ILiveOpsActionsSave Save => saveStateProvider.LiveOpsActionsSave;

    public void InitializeUserCohort(PayersSegmentationCohortChangedHandler? onCohortChanged)
    {
        var firstPlay = saveStateProvider.NarrativeUserSave;
        // Comes first, because Change passes this date to the engine as FirstPlayTicks, from which
        // the lifetime of the start segment is counted.
        if (!firstPlay.WasFirstSessionStartDateSaved)
        {
            firstPlay.SaveFirstSessionStartDate(Device.UtcNow);
            firstPlay.WasFirstSessionStartDateSaved = true;
        }
        if (SegmentationPolicyIds.Normalize(Save.SegmentationPolicyId) == SegmentationPolicyIds.CALENDAR && PaymentSegmentNames.IsUninitializedCohort(Save.UserCohort))
            Change(state => CalendarLifetimeSegmentationEngine.InitializeNewPlayer(new DateTime(state.FirstPlayTicks)), "", onCohortChanged);
        // A life may have run out while the game was closed, so it is checked at once.
        OnLaunchActionsCheckStarted(onCohortChanged);
    }

    public void OnPurchase(float priceInUsd, string bundleName, PayersSegmentationCohortChangedHandler? onCohortChanged)
    {
        Save.LastPurchaseSinceCohortChange = priceInUsd;
        Change(state => _engine.ProcessPurchase(state, priceInUsd, Device.UtcNow), bundleName, onCohortChanged);
    }

    public void OnLaunchActionsCheckStarted(PayersSegmentationCohortChangedHandler? onCohortChanged) =>
        Change(state => _engine.ProcessLifeCheck(state, Device.UtcNow), "", onCohortChanged);

    /// <summary>
    /// Passes no handler, since PayersSegmentation reports a forced change itself and would
    /// otherwise do so twice.
    /// </summary>
    public void ForceSetUserCohort(string cohortName)
    {
        Save.LastPurchaseSinceCohortChange = 0;
        Change(state => _engine.ForceSetCohort(state, cohortName, Device.UtcNow), "", null);
    }

    /// <summary>
    /// The cohort is compared with the one before the step, so a new life in the same cohort is
    /// saved but not reported.
    /// </summary>
    private void Change(
        Func<CalendarLifetimeSegmentationState, CalendarLifetimeSegmentationState> step, string bundleName, PayersSegmentationCohortChangedHandler? onCohortChanged)
    {
        var save = Save;
        var former = save.UserCohort;
        var state = step(new CalendarLifetimeSegmentationState(
            former, save.CohortLifeAnchorTicks, save.MaxCheckInCurrentLife, save.HadConfirmingPurchaseInLife, saveStateProvider.NarrativeUserSave.GetFirstSessionStartDate().Ticks));
        (save.CohortLifeAnchorTicks, save.MaxCheckInCurrentLife, save.HadConfirmingPurchaseInLife) =
            (state.CohortLifeAnchorTicks, state.MaxCheckInCurrentLife, state.HadConfirmingPurchaseInLife);
        // Whoever hears of the new cohort looks at its life, too.
        save.UserCohort = state.UserCohort;
        // Worked out anew even if the step changed nothing, because the answer also depends on the
        // present time.
        save.ApplyIsZeroWeek(PaymentWeekClock.IsZeroWeek(save.CohortLifeAnchorTicks, Device.UtcNow));
        if (former != state.UserCohort)
            onCohortChanged?.Invoke(former, state.UserCohort, bundleName);
    }
}
