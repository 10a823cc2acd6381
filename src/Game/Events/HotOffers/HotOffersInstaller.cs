using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.HotOffers;

public sealed class HotOffersInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<HotOffersResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindHotOffers(_resources);
}
