using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.HotOffers;

public static class HotOffersBindings
{
    public static void BindHotOffers(this Container container, IAssetReference<HotOffersResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.Bind<HotOffersConfig>().ToMethod(services => services.Resolve<HotOffersResourcesProvider>().Configs.ReadVariant(
            services.Resolve<IFeatureToggle>().GetHotOffersBalance(), nameof(HotOffersModule)) ?? new HotOffersConfig());
        container.BindAll<HotOffersModule>().Later();
        // The store may tell at once of what was bought in an earlier run.
        container.SetOrder<HotOffersModule>(-1);
        container.BindCheatsPart<HotOffersCheatsPart>();
    }
}
