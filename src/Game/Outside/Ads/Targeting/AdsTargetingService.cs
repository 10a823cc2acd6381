/*
 * Picks the player's targeting group from the configured list. AdsTargetingService reads the
 * groups once and tests them in order with every ICriteriaChecker, unless a cheat override names a
 * group by id. PurchaseCriteriaChecker compares a group's limits with the payments and purchases
 * in the save. The records map the snake_case JSON to the interfaces used elsewhere.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Ads;

/// <inheritdoc/>
/// <remarks>The first group that fits is the player's.</remarks>
public sealed class AdsTargetingService(AdsResourcesProvider resources, List<ICriteriaChecker> checkers) : IAdsTargetingService
{
    private IReadOnlyList<ITargetingGroupConfig>? _groups;
    private string? _cheatOverride;

    /// <summary>
    /// The override replaces the criteria altogether. An id that no group has gives null, not a
    /// fallback to the matching group.
    /// </summary>
    public ITargetingGroupConfig? GetCurrentGroupConfig() => GetAllGroups().FirstOrDefault(group =>
        _cheatOverride is { Length: > 0 } ? group.GroupId == _cheatOverride : checkers.TrueForAll(checker => checker.Matches(group.Criteria)));

    /// <summary>
    /// Kept after the first read, and a missing list is kept as an empty one, so later changes to
    /// the resource go unseen by this instance.
    /// </summary>
    public IReadOnlyList<ITargetingGroupConfig> GetAllGroups() =>
        _groups ??= resources.TargetingGroups.Read()?.TargetingGroups ?? [];

    public void SetCheatCohortOverride(string? groupId) => _cheatOverride = groupId;
}

[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public sealed record AdsTargetingGroups(IReadOnlyList<TargetingGroupConfig>? TargetingGroups);

[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public sealed record TargetingGroupConfig(string GroupId, TargetingGroupCriteria Criteria, IReadOnlyList<string>? AdFeatures) : ITargetingGroupConfig
{
    [JsonIgnore]
    ITargetingGroupCriteria ITargetingGroupConfig.Criteria => Criteria;

    [JsonIgnore]
    IReadOnlyList<string> ITargetingGroupConfig.AdFeatures => AdFeatures ?? [];
}

[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public sealed record TargetingGroupCriteria(double? MinCheckAmount, double? MaxCheckAmount, int? DaysSinceLastPurchase) : ITargetingGroupCriteria;

public sealed class PurchaseCriteriaChecker(ISaveStateProvider saveStateProvider) : ICriteriaChecker
{
    public bool Matches(ITargetingGroupCriteria criteria)
    {
        var save = saveStateProvider.InAppSave;
        var (paid, purchases) = (save.VerifiedPaymentsInDollars, save.GetPurchasesLog());
        // A group without any limits isn't for everybody: it takes only players who have neither
        // paid nor bought anything.
        if (criteria is { MinCheckAmount: null, MaxCheckAmount: null, DaysSinceLastPurchase: null })
            return paid == 0 && purchases.Count == 0;
        // A comparison with null is false, so the negations let a missing limit pass. The minimum
        // is included and the maximum isn't: from 5 to 20, 5 fits and 20 doesn't. Days are cut to
        // whole ones, so 2.9 days don't satisfy 3.
        return !(paid < criteria.MinCheckAmount) && !(paid >= criteria.MaxCheckAmount)
            && (criteria.DaysSinceLastPurchase is not { } days || DaysSince(purchases.Max(purchase => purchase.PurchaseDate)?.ToDateTime()) >= days);
    }

    /// <summary>Who never bought anything did so long ago.</summary>
    private static int DaysSince(DateTime? date) => date is { } known ? (int)(Device.UtcNow - known).TotalDays : int.MaxValue;
}
