using Orvat.Framework.AppTime;
using Orvat.Framework.AppTime.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.Saves;

public sealed class AppTimeSaveTests : SaveHost
{
    [Fact]
    public void TheTrustedClockKeepsItsMomentInThePlayersSave()
    {
        var container = Start();
        container.Bind<IAppTimeConfig>().ToInstance(new AppTimeConfig { IsAppTimeModuleEnabled = true });
        container.BindAppTimeModule();
        container.Resolve<AppTimeModule>().Initialize();
        Assert.Equal(Device.UtcNow, container.Resolve<IAppTimeModule>().GetDateTime());
        Assert.Equal(Device.UtcNow.Ticks, container.Resolve<ISaveStateProvider>().GetSave().ApptimeSave.LastKnownDatetime);
    }
}
