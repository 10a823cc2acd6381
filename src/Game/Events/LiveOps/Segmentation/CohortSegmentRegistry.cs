using System.Globalization;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Finds the cohort that a price belongs to.</summary>
public sealed class CohortSegmentRegistry
{
    private readonly HashSet<string> _names;
    private readonly List<SegmentEntry> _segments;

    private CohortSegmentRegistry(IEnumerable<string> names, IEnumerable<SegmentEntry> segments)
    {
        _names = [.. names.Where(name => name != "")];
        _segments = [.. segments.OrderBy(segment => segment.CheckPrice)];
    }

    public static CohortSegmentRegistry FromPaymentSegmentationConfig(PaymentSegmentationConfig config) => new(
        config.Cohorts.Select(cohort => cohort.Name),
        from cohort in config.Cohorts
        where !config.IsStartSegmentCohort(cohort.Name)
        let price = config.TryGetSegmentCheckPrice(cohort.Name, out var price) ? price : (float?)null
        where price is not null
        select new SegmentEntry(cohort.Name, price.Value));

    /// <summary>Names of cohorts that are no longer in use, such as "4.99_old", are known, but nobody comes into them.</summary>
    public static CohortSegmentRegistry FromSegmentationData(SegmentationData data) => new(
        data.Cohorts.Select(cohort => cohort.Name),
        (from cohort in data.Cohorts
         where !cohort.IsStartSegment && cohort.Name != PaymentSegmentNames.StartSegmentCustom && PaymentSegmentationConfig.TryParseCheckPriceFromName(cohort.Name, out _)
         select new SegmentEntry(cohort.Name, ResolveCheckPrice(cohort.Name)!.Value)).DistinctBy(segment => segment.CheckPrice));

    /// <summary>For cohorts whose names don't say their prices.</summary>
    public static CohortSegmentRegistry FromRegularSegments(IReadOnlyCollection<(string Name, float CheckPrice)> segments) =>
        new(segments.Select(segment => segment.Name), segments.Where(segment => segment.Name != "").Select(segment => new SegmentEntry(segment.Name, segment.CheckPrice)));

    /// <summary>The price that a name carries, also one that is no longer in use.</summary>
    public static float? ResolveCheckPrice(string name)
    {
        var isCurrent = PaymentSegmentationConfig.TryParseCheckPriceFromName(name, out var price);
        return isCurrent || name.IndexOf('_') is > 0 and var end && float.TryParse(name.AsSpan(0, end), NumberStyles.Float, CultureInfo.InvariantCulture, out price) ? price : null;
    }

    public bool Contains(string name) => _names.Contains(name);

    /// <summary>The cheapest that isn't below the price, or else the dearest. Empty without any.</summary>
    public string ResolveNearestByCheck(float price) =>
        (_segments.Find(segment => segment.CheckPrice + PaymentSegmentationConfig.CheckPriceEpsilon >= price) ?? _segments.LastOrDefault())?.Name ?? "";

    public string ResolveNonPayerFloorCohortName() => Contains(PaymentSegmentNames.NonPayer099) ? PaymentSegmentNames.NonPayer099 : ResolveNearestByCheck(0.99f);

    private sealed record SegmentEntry(string Name, float CheckPrice);
}
