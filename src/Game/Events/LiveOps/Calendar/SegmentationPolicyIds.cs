using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>How offers are shared out among players. Saves hold the names.</summary>
public static class SegmentationPolicyIds
{
    public const string LEGACY = "legacy";
    public const string CALENDAR = "calendar";

    public static string FromFeatureToggle(IFeatureToggle featureToggle) => featureToggle.GetLiveOpsBalance() == "feature_test" ? CALENDAR : LEGACY;
}
