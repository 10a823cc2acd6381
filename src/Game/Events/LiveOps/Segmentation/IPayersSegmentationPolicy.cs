using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.LiveOps
{
    /// <summary>Rules by which players come into cohorts.</summary>
    public interface IPayersSegmentationPolicy
    {
        void InitializeUserCohort(PayersSegmentationCohortChangedHandler? onCohortChanged);

        void OnPurchase(float priceInUsd, string bundleName, PayersSegmentationCohortChangedHandler? onCohortChanged);

        void OnLaunchActionsCheckStarted(PayersSegmentationCohortChangedHandler? onCohortChanged);

        /// <summary>For testers.</summary>
        void ForceSetUserCohort(string cohortName);
    }

    public delegate void PayersSegmentationCohortChangedHandler(string previousCohort, string newCohort, string bundleName);

    /// <param name="Type">The product that was bought, if that was why.</param>
    public sealed record SegmentationChangeSignal(string Type, string OldCohort, string NewCohort);
}

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model
{
    /// <summary>The player buys otherwise than before.</summary>
    [Event("segmentation_change", Firebase = "old_cohort new_cohort type")]
    public sealed record SegmentationChange(string Type, string OldCohort, string NewCohort) : EventData;
}
