using Orvat.DeveVudodad.ReturnReward.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.ReturnReward;

public sealed class ReturnRewardInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<ReturnRewardResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindReturnReward(_resources);
}
