using Orvat.DeveVudodad.LiveOps;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Lets testers buy the same bundle again and again, from the bank as well as from a window.</summary>
public sealed class UwpTestPurchaseAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own) : BundleOfferAction(launchData, services, own)
{
    public const string ACTION_TYPE_STRING = "uwp_test_purchase";

    public override string AnalyticsShortName => "uwp_test";

    public override bool CanBeShowForRemainder => IsAvailable;

    /// <summary>The same for every cohort.</summary>
    protected override string BundleParameter => ReadParameters<UwpTestPurchaseParameters>().BundleName;
}

/// <summary>What its entry in the calendar says.</summary>
public sealed record UwpTestPurchaseParameters
{
    public string BundleName { get; init; } = "";
}
