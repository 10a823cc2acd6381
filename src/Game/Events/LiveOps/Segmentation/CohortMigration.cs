using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Gives players a cohort of the present rules if theirs comes from the other ones. Whom it can't help it leaves as they are, until the next start.</summary>
public sealed class CohortMigration(ISaveStateProvider saveStateProvider, PaymentSegmentationConfig config, SegmentationData legacyData)
{
    private readonly CohortSegmentRegistry _newRegistry = CohortSegmentRegistry.FromPaymentSegmentationConfig(config);
    private readonly CohortSegmentRegistry _legacyRegistry = CohortSegmentRegistry.FromSegmentationData(legacyData);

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
        if (Resolve(cohort, isIntoCalendar ? _newRegistry : _legacyRegistry) is not { Length: > 0 } target)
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

    private string? Resolve(string cohort, CohortSegmentRegistry registry)
    {
        if (registry.Contains(cohort))
            return cohort;
        if (cohort is not (PaymentSegmentNames.UnknownCohort or PaymentSegmentNames.StartSegmentCustom))
            return CohortSegmentRegistry.ResolveCheckPrice(cohort) is { } price ? registry.ResolveNearestByCheck(price) : null;
        // What came for nothing says nothing of the player.
        var lastPrice = saveStateProvider.InAppSave.GetPurchasesLog().Where(purchase => purchase.PurchaseDate is not null && purchase.PriceInUsd > PaymentSegmentationConfig.CheckPriceEpsilon)
            .OrderBy(purchase => purchase.PurchaseDate.ToDateTime()).LastOrDefault()?.PriceInUsd;
        return lastPrice is null ? registry.ResolveNonPayerFloorCohortName() : registry.ResolveNearestByCheck(lastPrice.Value);
    }
}
