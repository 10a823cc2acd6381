using Orvat.Analytics.Tech;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.FixSaveState;
using Orvat.HollinOfUsko.FixSaveState.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Signs the player in and brings their save up to date. Stands before all installers of services that read it.</summary>
public sealed class PlayerInstaller : ContextInstaller
{
    public override void InstallBindings()
    {
        Container.BindPersistentStorage().BindUserModule();
        Container.Bind<IDeviceId>().To<DeviceId>();
        Container.Bind<ITechAnalytics>().To<MockTechAnalytics>();
        Container.BindSaveState().BindSaveSignals().BindFixSaveState();
        // Signing in opens the player's save.
        Container.Resolve<IUser>();
        var isFirstStart = Container.Resolve<ISaveStateProvider>().GameProgressSave.IsFirstGameStart;
        Container.Resolve<FixSaveStateModule>().Initialize();
        // It is still the first start for the services that begin now.
        Container.Resolve<ISaveStateProvider>().GameProgressSave.IsFirstGameStart = isFirstStart;
    }
}
