using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>For one day. Who takes it is told of the next one.</summary>
public sealed class DailyOfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own, IBankCapRedDot redDot)
    : BankOfferAction(launchData, services, own)
{
    public const string ACTION_TYPE_STRING = "daily_offer";

    public override string AnalyticsShortName => "do";

    protected override void FinishByPurchase()
    {
        redDot.NotifyDailyPurchased();
        base.FinishByPurchase();
    }
}
