using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.LiveOps;

public sealed class BattlePassInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<BattlePassResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindBattlePass(_resources);
}

public static class BattlePassBindings
{
    public static void BindBattlePass(this Container container, IAssetReference<BattlePassResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.Bind<BattlePassConfig>().ToMethod(services => services.Resolve<LiveOpsConfig>().BattlePassConfig ?? new BattlePassConfig());
        container.Bind<BattlePassServices>();
        container.BindAll<BattlePassLives>();
        container.BindLiveOpsAction<BattlePassAction>(BattlePassAction.ACTION_TYPE_STRING);
        container.Bind<IBattlePassAnalyticsDataProvider>().To<BattlePassAnalyticsDataProvider>();
        container.BindBattlePassEvents();
        container.BindCheatsPart<BattlePassCheatsPart>();
    }
}
