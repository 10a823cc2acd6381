using Orvat.DeveVudodad.Offers.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.Offers;

public sealed class OffersInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<OfferResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindOffers(_resources);
}
