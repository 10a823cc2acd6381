namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>
/// Whoever buys for more than their cohort does comes into a higher one, from next week on. There they stay for some weeks, and as many again for each time in
/// which they bought for its price, or else go one step down.
/// </summary>
public sealed class CalendarLifetimeSegmentationEngine(PaymentSegmentationConfig config)
{
    private static readonly TimeSpan FurthestAnchor = TimeSpan.FromDays(21);

    public static CalendarLifetimeSegmentationState InitializeNewPlayer(DateTime firstPlayUtc) => new(PaymentSegmentNames.StartSegmentCustom, FirstPlayTicks: firstPlayUtc.Ticks);

    public CalendarLifetimeSegmentationState ProcessPurchase(CalendarLifetimeSegmentationState state, float priceUsd, DateTime utcNow)
    {
        state = state with { MaxCheckInCurrentLife = Math.Max(state.MaxCheckInCurrentLife, priceUsd) };
        var isStart = config.IsStartSegmentCohort(state.UserCohort);
        if (!isStart && !config.TryGetSegmentCheckPrice(state.UserCohort, out _))
            return state;
        config.TryGetSegmentCheckPrice(state.UserCohort, out var price);
        var isHigher = isStart
            ? priceUsd + PaymentSegmentationConfig.CheckPriceEpsilon >= config.StartSegmentConfig.ImmediateExitMinCheckUsd
            : priceUsd > price + PaymentSegmentationConfig.CheckPriceEpsilon;
        if (isHigher)
            return config.ResolveNearestCohortByCheckPrice(priceUsd) is { Length: > 0 } target ? Enter(state, target, PaymentWeekClock.UtcWeek.NextStartMonday(utcNow)) : state;
        return state with { HadConfirmingPurchaseInLife = state.HadConfirmingPurchaseInLife || !isStart && PaymentSegmentationConfig.AreCheckPricesEqual(priceUsd, price) };
    }

    public CalendarLifetimeSegmentationState ProcessLifeCheck(CalendarLifetimeSegmentationState state, DateTime utcNow)
    {
        var thisWeek = PaymentWeekClock.UtcWeek.StartMonday(utcNow);
        if (config.IsStartSegmentCohort(state.UserCohort))
            return state.FirstPlayTicks > 0 && utcNow.Ticks >= state.FirstPlayTicks + config.StartSegmentConfig.LifetimeDays * TimeSpan.TicksPerDay
                ? Enter(state, config.ResolveStartSegmentExitCohort(state.MaxCheckInCurrentLife), thisWeek)
                : state;
        // The clock was ahead once.
        if (state.CohortLifeAnchorTicks > (utcNow + FurthestAnchor).Ticks)
            return state with { CohortLifeAnchorTicks = thisWeek.Ticks };
        if (state.CohortLifeAnchorTicks < 1 || PaymentWeekClock.WeeksElapsed(state.CohortLifeAnchorTicks, utcNow) < config.GetLifetimeWeeks(state.UserCohort))
            return state;
        var below = config.GetNextLowerCohortName(state.UserCohort);
        return Enter(state, !state.HadConfirmingPurchaseInLife && config.CanDowngradeTo(state.UserCohort, below) ? below : state.UserCohort, thisWeek);
    }

    public CalendarLifetimeSegmentationState ForceSetCohort(CalendarLifetimeSegmentationState state, string cohortName, DateTime utcNow) => config.IsStartSegmentCohort(cohortName)
        ? new(cohortName, FirstPlayTicks: state.FirstPlayTicks)
        : Enter(state, cohortName, PaymentWeekClock.UtcWeek.StartMonday(utcNow));

    /// <summary>A new life, though it may be in the same one.</summary>
    private static CalendarLifetimeSegmentationState Enter(CalendarLifetimeSegmentationState state, string cohort, DateTime anchor) =>
        new(cohort, anchor.Ticks, FirstPlayTicks: state.FirstPlayTicks);
}

/// <param name="CohortLifeAnchorTicks">The start of the week in which the life in the cohort begins; 0 for none.</param>
/// <param name="MaxCheckInCurrentLife">In dollars.</param>
/// <param name="HadConfirmingPurchaseInLife">Something was bought for the cohort's own price.</param>
public sealed record CalendarLifetimeSegmentationState(
    string UserCohort, long CohortLifeAnchorTicks = 0, float MaxCheckInCurrentLife = 0, bool HadConfirmingPurchaseInLife = false, long FirstPlayTicks = 0);
