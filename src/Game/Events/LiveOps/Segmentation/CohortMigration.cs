using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Gives players a cohort of the present rules if theirs comes from the other ones. Whom it can't help it leaves as they are, until the next start.</summary>
public sealed class CohortMigration(ISaveStateProvider saveStateProvider, PaymentSegmentationConfig config, SegmentationData legacyData)
{
    private readonly CohortMigrationResolver _resolver =
        new(CohortSegmentRegistry.FromSegmentationData(legacyData), CohortSegmentRegistry.FromPaymentSegmentationConfig(config), new Dictionary<string, string>());

    public void MigrateIfNeeded(string policy, DateTime utcNow, PayersSegmentationCohortChangedHandler onCohortChanged)
    {
        var save = saveStateProvider.LiveOpsActionsSave;
        var savedPolicy = SegmentationPolicyIds.Normalize(save.SegmentationPolicyId);
        var cohort = save.UserCohort;
        var isIntoCalendar = policy == SegmentationPolicyIds.CALENDAR;
        if (savedPolicy == policy)
            return;
        // Nobody had rules before: those of old are at home in their own cohort, and whoever has none is new.
        if (cohort == "" || savedPolicy == "" && (!isIntoCalendar || cohort == PaymentSegmentNames.UnknownCohort))
        {
            save.SegmentationPolicyId = policy;
            return;
        }
        if (_resolver.Resolve(cohort, isIntoCalendar, GetLastPurchasePrice()) is not { Length: > 0 } target)
        {
            Log.Warning($"#CohortMigration# Unable to migrate cohort \"{cohort}\" ({(isIntoCalendar ? "LegacyToNew" : "NewToLegacy")}). Policy id was not updated.");
            return;
        }
        save.ResetPaymentSegmentationCalendarState();
        if (isIntoCalendar && !config.IsStartSegmentCohort(target))
            save.CohortLifeAnchorTicks = PaymentWeekClock.UtcWeek.StartMonday(utcNow).Ticks;
        save.SegmentationPolicyId = policy;
        save.UserCohort = target;
        if (target != cohort)
            onCohortChanged(cohort, target, "");
    }

    /// <summary>What came for nothing says nothing of the player.</summary>
    private float? GetLastPurchasePrice() =>
        saveStateProvider.InAppSave.GetPurchasesLog().Where(purchase => purchase.PurchaseDate is not null && purchase.PriceInUsd > PaymentSegmentationConfig.CheckPriceEpsilon)
            .OrderBy(purchase => purchase.PurchaseDate.ToDateTime()).LastOrDefault()?.PriceInUsd;
}

/// <summary>Finds the cohort of the other rules.</summary>
/// <param name="explicitMappings">From one name to another. They go before what names and prices say.</param>
public sealed class CohortMigrationResolver(
    CohortSegmentRegistry legacyRegistry, CohortSegmentRegistry newRegistry, IReadOnlyDictionary<string, string> explicitMappings)
{
    /// <summary>None for a cohort that means nothing there.</summary>
    public string? Resolve(string cohort, bool isIntoCalendar, float? lastPurchasePrice)
    {
        if (explicitMappings.GetValueOrDefault(cohort) is { Length: > 0 } mapped)
            return mapped;
        var registry = isIntoCalendar ? newRegistry : legacyRegistry;
        if (registry.Contains(cohort))
            return cohort;
        if (cohort is not (PaymentSegmentNames.UnknownCohort or PaymentSegmentNames.StartSegmentCustom))
            return CohortSegmentRegistry.ResolveCheckPrice(cohort) is { } price ? registry.ResolveNearestByCheck(price) : null;
        return lastPurchasePrice is { } last ? registry.ResolveNearestByCheck(last) : registry.ResolveNonPayerFloorCohortName();
    }
}
