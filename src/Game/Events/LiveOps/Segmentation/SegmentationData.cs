using FloatRange = Orvat.DeveVudodad.Match3.Impl.Core.FloatRange;
using IntRange = Orvat.DeveVudodad.Match3.Impl.Core.IntRange;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>The cohorts of the older rules, a section of the calendar.</summary>
public sealed record SegmentationData
{
    public Cohort[] Cohorts { get; init; } = [];

    public CohortDowngradeLagByCheckData[] CohortDowngradeLagsByChecks { get; init; } = [];

    /// <summary>The first that is possible is made, then the next.</summary>
    public CohortTransactionData[] CohortsTransactions { get; init; } = [];

    public float GetCohortSaveDowngradeLagMinimalPurchase(string name) => Find(name)?.SaveDowngradeLagMinimalPurchase ?? 0;

    public float GetCohortResetDowngradeLagMinimalPurchase(string name) => Find(name)?.ResetDowngradeLagMinimalPurchase ?? 0;

    private Cohort? Find(string name)
    {
        var cohort = Array.Find(Cohorts, cohort => cohort.Name == name);
        if (cohort is null)
            Log.Error($"#SegmentationData# Cohorts list does no contain cohort \"{name}\"");
        return cohort;
    }
}

/// <summary>What a purchase adds to the lag.</summary>
/// <param name="CheckRange">Of prices in dollars.</param>
public sealed record CohortDowngradeLagByCheckData(string CheckRange, int CohortDowngradeLag);

/// <summary>A way from one cohort to another.</summary>
/// <param name="LastPurchaseSinceCohortChange">A range of prices in dollars; empty for any.</param>
/// <param name="CohortDowngradeLag">A range.</param>
/// <param name="TransactionCohortDowngradeLag">Comes on top of the lag.</param>
public sealed record CohortTransactionData(
    string FromCohort, string ToCohort, string LastPurchaseSinceCohortChange, string CohortDowngradeLag, int TransactionCohortDowngradeLag)
{
    private readonly FloatRange? _purchase = string.IsNullOrEmpty(LastPurchaseSinceCohortChange) ? null : FloatRange.Parse(LastPurchaseSinceCohortChange);
    private readonly List<IntRange> _lag = ReadLag(CohortDowngradeLag);

    public bool IsTransactionPossible(string currentCohort, float lastPurchaseSinceCohortChange, int cohortDowngradeLag) =>
        FromCohort == currentCohort && _purchase?.IsInRange(lastPurchaseSinceCohortChange) != false && _lag is [var lag, ..] && lag.IsInRange(cohortDowngradeLag);

    private static List<IntRange> ReadLag(string text)
    {
        var ranges = IntRangesStringInterpreter.ConvertStringToIntRanges(text);
        if (ranges.Count == 0)
            Log.Error($"#CohortTransaction# Unable to Parse CohortDowngradeLag from string \"{text}\"");
        else if (ranges.Count > 1)
            Log.Error($"#CohortTransaction# Many ranges in string \"{text}\". For CohortDowngradeLag will be used first interval");
        return ranges;
    }
}
