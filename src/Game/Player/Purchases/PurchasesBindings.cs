using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Loader.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.Purchases;

public static class PurchasesBindings
{
    /// <summary>Needs the tokens and the trusted clock.</summary>
    public static Container BindPurchases(this Container container, IAssetReference<InAppPurchasesResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.BindAll<LocalStore>();
        container.Bind<StoreListener>();
        container.Bind<IStoreListener>().To<StoreListenerWrapper>();
        container.BindAll<InAppPurchasesModule>().Later();
        container.BindAll<EarlierPurchases>().Later();
        container.SetOrder<EarlierPurchases>(1);
        container.Bind<TokenSellers>();
        container.Bind<BankItemsProvider>();
        container.BindAll<BankCapRedDot>();
        container.BindAll<ShowPurchaseConfirmStoryPointController>();
        container.Bind<FacebookPurchasesLogger>();
        container.BindSignal<OnBuyVerifiedSignal, FacebookPurchasesLogger>((logger, signal) => logger.Log(signal));
        container.BindPurchaseEvents();
        container.BindHardBankEvents();
        return container;
    }
}
