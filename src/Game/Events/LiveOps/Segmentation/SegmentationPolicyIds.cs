using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>How offers are shared out among players. Saves hold the names.</summary>
public static class SegmentationPolicyIds
{
    public const string LEGACY = "legacy";
    public const string CALENDAR = "calendar";

    public static string FromFeatureToggle(IFeatureToggle featureToggle) => featureToggle.GetLiveOpsBalance() == "feature_test" ? CALENDAR : LEGACY;

    /// <summary>Empty for one that nobody knows.</summary>
    public static string Normalize(string policyId)
    {
        if (policyId is CALENDAR or LEGACY or "")
            return policyId;
        Log.Warning($"#SegmentationPolicyIds# Unknown segmentation_policy_id \"{policyId}\"; treating as unset.");
        return "";
    }
}

/// <summary>Names of cohorts that mean something by themselves. All others carry their price, as "1.99" does.</summary>
public static class PaymentSegmentNames
{
    /// <summary>Of a new player.</summary>
    public const string StartSegmentCustom = "Start_segment_custom";

    /// <summary>Of those who don't buy.</summary>
    public const string NonPayer099 = "Non_payer_0.99";
    public const string UnknownCohort = "unknown_cohort";

    public static bool IsUninitializedCohort(string name) => name is "" or UnknownCohort;
}
