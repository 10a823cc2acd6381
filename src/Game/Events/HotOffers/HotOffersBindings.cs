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
        container.Bind<HotOffersConfig>().ToMethod(services =>
        {
            var configs = services.Resolve<HotOffersResourcesProvider>().Configs;
            var variant = services.Resolve<IFeatureToggle>().GetHotOffersBalance();
            var config = services.Resolve<IAssets>().GetAsset(configs.GetValueOrDefault(variant) ?? configs["default"]);
            return RecordJson.Read<HotOffersConfig>(config!.Text);
        });
        container.BindAll<HotOffersModule>().Later();
        // The store may tell at once of what was bought in an earlier run.
        container.SetOrder<HotOffersModule>(-1);
        container.BindCheatsPart<HotOffersCheatsPart>();
    }
}
