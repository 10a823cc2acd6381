using Orvat.DeveVudodad.DailyReward.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.DailyReward;

public static class DailyRewardBindings
{
    public static Container BindDailyReward(this Container container, IAssetReference<DailyRewardResourcesProvider> resources)
    {
        container.BindDailyRewardEvents();
        container.BindAsset(resources);
        container.BindAll<DailyRewardModule>().Later();
        container.BindCheatsPart<DailyRewardCheats>();
        return container;
    }
}

public sealed class DailyRewardInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<DailyRewardResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindDailyReward(_resources);
}
