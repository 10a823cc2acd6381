using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.Main;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Binds what must be there before the game itself: the player's answer, and a memory of the start for those who will want to hear of it.</summary>
public sealed class PreloaderAnalyticsInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<Statistics>();
        Container.BindStartEvents();
        if (Container.Resolve<Statistics>().Collector is not null || CheatsInstaller.CanEnableCheats(Container.Resolve<ConfigProvider>().GetConfig()))
            Container.Bind<PreloaderAnalyticsAssistant>().NonLazy();
    }
}
