using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>The cohorts, and how players come from one to the next.</summary>
public sealed record PaymentSegmentationConfig
{
    /// <summary>Prices that differ by less are the same.</summary>
    public const float CheckPriceEpsilon = 0.001f;

    private const string NonPayerCohortPrefix = "Non_payer_";

    public StartSegmentConfig StartSegmentConfig { get; init; } = new();

    public Cohort[] Cohorts { get; init; } = [];

    public static bool AreCheckPricesEqual(float left, float right) => Math.Abs(left - right) < CheckPriceEpsilon;

    public static bool TryParseCheckPriceFromName(string name, out float price) => float.TryParse(
        name.StartsWith(NonPayerCohortPrefix, StringComparison.Ordinal) ? name[NonPayerCohortPrefix.Length..] : name, NumberStyles.Float, CultureInfo.InvariantCulture, out price);

    public bool TryGetCohort(string name, [NotNullWhen(true)] out Cohort? cohort) => (cohort = Array.Find(Cohorts, cohort => cohort.Name == name)) is not null;

    public bool IsStartSegmentCohort(string name) => name == PaymentSegmentNames.StartSegmentCustom || TryGetCohort(name, out var cohort) && cohort.IsStartSegment;

    public bool TryGetSegmentCheckPrice(string name, out float price)
    {
        price = 0;
        return TryGetCohort(name, out var cohort) && !cohort.IsStartSegment && TryParseCheckPriceFromName(name, out price);
    }

    /// <summary>One at least.</summary>
    public int GetLifetimeWeeks(string name) => TryGetCohort(name, out var cohort) ? Math.Max(1, cohort.LifetimeWeeks) : 1;

    /// <summary>Empty for the lowest.</summary>
    public string GetNextLowerCohortName(string name) => TryGetCohort(name, out var cohort) ? cohort.NextLowerCohort : "";

    /// <summary>Empty for the highest.</summary>
    public string GetNextHigherCohortName(string name) => TryGetCohort(name, out var cohort) ? cohort.NextHigherCohort : "";

    /// <summary>Whoever has bought something never counts as one who doesn't buy.</summary>
    public bool CanDowngradeTo(string fromName, string toName) =>
        TryGetCohort(toName, out var to) && (!to.IsNonPayerFloor || IsStartSegmentCohort(fromName)) && toName == GetNextLowerCohortName(fromName);

    /// <summary>Only one whose own price this is.</summary>
    public bool TryGetCohortNameByCheckPrice(float price, out string name)
    {
        name = Array.Find(Cohorts, cohort => TryGetSegmentCheckPrice(cohort.Name, out var own) && AreCheckPricesEqual(own, price))?.Name ?? "";
        return name != "";
    }

    public string ResolveNearestCohortByCheckPrice(float price) => CohortSegmentRegistry.FromPaymentSegmentationConfig(this).ResolveNearestByCheck(price);

    /// <summary>Where a new player goes once their time as such is over.</summary>
    public string ResolveStartSegmentExitCohort(float maxCheckInCurrentLife) => maxCheckInCurrentLife <= CheckPriceEpsilon
        ? StartSegmentConfig.NoPurchaseTargetCohort
        : (Array.Find(StartSegmentConfig.DeferredExitTiers, tier => maxCheckInCurrentLife < tier.MaxCheckUsd - CheckPriceEpsilon) ?? StartSegmentConfig.DeferredExitTiers[^1]).TargetCohort;
}

/// <summary>Players who buy alike. Saves hold the name.</summary>
public sealed record Cohort
{
    public string Name { get; init; } = "";

    /// <summary>In dollars. Who buys for as much takes no step down for what they let go by.</summary>
    public float SaveDowngradeLagMinimalPurchase { get; init; }

    /// <summary>In dollars. Who buys for as much begins anew.</summary>
    public float ResetDowngradeLagMinimalPurchase { get; init; }

    public int LifetimeWeeks { get; init; }

    public string NextLowerCohort { get; init; } = "";

    public string NextHigherCohort { get; init; } = "";

    public bool IsStartSegment { get; init; }

    public bool IsNonPayerFloor { get; init; }
}

/// <summary>The first days of a player. What the document leaves out, or what makes no sense there, has a usual value.</summary>
public sealed record StartSegmentConfig
{
    private static readonly StartSegmentDeferredExitTier[] UsualTiers = [new(2.99f, "1.99"), new(4.99f, "2.99"), new(999999, "4.99")];

    public int LifetimeDays { get => field > 0 ? field : 7; init; }

    /// <summary>Who buys for as much is no beginner any more.</summary>
    public float ImmediateExitMinCheckUsd { get => field > 0 ? field : 4.99f; init; }

    public string NoPurchaseTargetCohort { get => string.IsNullOrEmpty(field) ? PaymentSegmentNames.NonPayer099 : field; init; }

    /// <summary>By the dearest purchase so far.</summary>
    public StartSegmentDeferredExitTier[] DeferredExitTiers { get => field is { Length: > 0 } ? field : UsualTiers; init; }
}

/// <param name="MaxCheckUsd">For less than that.</param>
public sealed record StartSegmentDeferredExitTier(float MaxCheckUsd, string TargetCohort);

/// <summary>The documents, by the value of "live_ops_balance".</summary>
public sealed class SegmentationConfigsProvider : DataAsset
{
    [Authored] private Dictionary<string, DocumentReference<PaymentSegmentationConfig>> _configs = [];

    public IReadOnlyDictionary<string, DocumentReference<PaymentSegmentationConfig>> Configs => _configs;
}
