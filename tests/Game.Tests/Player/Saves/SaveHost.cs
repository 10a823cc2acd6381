using Engine.Injection;
using Orvat.Analytics.Tech;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.Saves;

/// <summary>For tests that start the game's services on the files of one player, as often as they like.</summary>
public abstract class SaveHost : HostTest
{
    protected string SavesFolder { get; private set; } = "";

    /// <summary>Each call is another start of the game.</summary>
    protected Container Start()
    {
        var container = new Container();
        container.BindPersistentStorage().BindUserModule();
        container.Bind<IDeviceId>().To<DeviceId>();
        container.Bind<ITechAnalytics>().To<MockTechAnalytics>();
        container.BindSaveState().BindSaveStateElements();
        container.Resolve<IUser>();
        SavesFolder = container.Resolve<IPersistentDataPathManager>().SavesStoragePath;
        return container;
    }

    protected ISaveStateProvider StartSaves() => Start().Resolve<ISaveStateProvider>();
}
