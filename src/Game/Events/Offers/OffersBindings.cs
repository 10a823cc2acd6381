using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Offers.Impl;

namespace Orvat.DeveVudodad.Offers;

public static class OffersBindings
{
    public static void BindOffers(this Container container, OfferResourcesProvider resources)
    {
        container.Bind<OfferResourcesProvider>().ToInstance(resources);
        container.BindLiveOpsAction<DailyOfferAction>(DailyOfferAction.ACTION_TYPE_STRING);
        container.BindLiveOpsAction<WeeklyOfferAction>(WeeklyOfferAction.ACTION_TYPE_STRING);
        container.BindLiveOpsAction<VorqOfferAction>(VorqOfferAction.ACTION_TYPE_STRING);
    }
}
