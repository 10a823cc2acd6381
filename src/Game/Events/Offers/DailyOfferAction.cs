using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>For one day. Who takes it is told of the next one.</summary>
public sealed class DailyOfferAction(
    LiveOpsActionLaunchData launchData, LiveOpsActionServices services, LiveOpsConfig calendar, OfferResourcesProvider resources, IBankCapRedDot redDot)
    : BankOfferAction(launchData, services, calendar, resources)
{
    public const string ACTION_TYPE_STRING = "daily_offer";

    public override string AnalyticsShortName => "do";

    protected override void FinishByPurchase()
    {
        redDot.NotifyDailyPurchased();
        base.FinishByPurchase();
    }
}
