using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Offers.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.Offers;

public static class OffersBindings
{
    public static void BindOffers(this Container container, IAssetReference<OfferResourcesProvider> resources)
    {
        container.BindOfferEvents();
        container.BindAsset(resources);
        container.Bind<OfferServices>();
        container.BindLiveOpsAction<DailyOfferAction>(DailyOfferAction.ACTION_TYPE_STRING);
        container.BindLiveOpsAction<WeeklyOfferAction>(WeeklyOfferAction.ACTION_TYPE_STRING);
        container.BindLiveOpsAction<SpecialOfferAction>(SpecialOfferAction.ACTION_TYPE_STRING);
        container.BindLiveOpsAction<VorqOfferAction>(VorqOfferAction.ACTION_TYPE_STRING);
        container.BindLiveOpsAction<ThreeInOneAction>(ThreeInOneAction.ACTION_TYPE_STRING);
        container.BindLiveOpsAction<OnePlusOneAction>(OnePlusOneAction.ACTION_TYPE_STRING);
        container.BindLiveOpsAction<PiggyBankAction>(PiggyBankAction.ACTION_TYPE_STRING);
        container.BindLiveOpsAction<ChainOfferAction>(ChainOfferAction.ACTION_TYPE_STRING);
        container.BindLiveOpsAction<LimitlessChainOfferAction>(LimitlessChainOfferAction.ACTION_TYPE_STRING);
        container.BindLiveOpsAction<UwpTestPurchaseAction>(UwpTestPurchaseAction.ACTION_TYPE_STRING);
        container.BindCheatsPart<PiggyBankCheatsPart>();
    }
}
