using Orvat.DeveVudodad.LiveOps;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Comes once a week, for some days.</summary>
public sealed class WeeklyOfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own) : BankOfferAction(launchData, services, own)
{
    public const string ACTION_TYPE_STRING = "weekly_offer";

    public override string AnalyticsShortName => "wo";
}
