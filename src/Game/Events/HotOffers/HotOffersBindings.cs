using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.HotOffers;

public static class HotOffersBindings
{
    public static void BindHotOffers(this Container container, HotOffersResourcesProvider resources)
    {
        container.Bind<HotOffersResourcesProvider>().ToInstance(resources);
        container.Bind<HotOffersConfig>().ToMethod(services =>
        {
            var variant = services.Resolve<IFeatureToggle>().GetHotOffersBalance();
            var config = services.Resolve<IAssets>().GetAsset(resources.Configs.GetValueOrDefault(variant) ?? resources.Configs["default"]);
            return RecordJson.Read<HotOffersConfig>(config!.Text);
        });
        container.BindAll<HotOffersModule>();
        // The store may tell at once of what was bought in an earlier run.
        container.SetOrder<HotOffersModule>(-1);
    }
}
