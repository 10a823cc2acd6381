using Orvat.Analytics.Tech;
using Orvat.DeveVudodad.Ads;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.Nakama.Impl;
using Orvat.DeveVudodad.SaveSync;
using Orvat.Framework.AppTime;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.FixSaveState;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds the player, their save, and the way to others.</summary>
public sealed class PlayerInstaller : ContextInstaller
{
    [Authored] private NakamaResourcesProvider _gameServer = null!;

    public override void InstallBindings()
    {
        Container.Bind<ITechAnalytics>().To<MockTechAnalytics>();
        Container.BindPersistentStorage().BindPlatforms().BindUserModule();
        Container.BindSaveState().BindSaveStateElements().BindSaveSignals().BindFixSaveState();
        Container.BindAppTimeModule();
        Container.BindNakama(_gameServer);
        Container.Bind<ISaveSyncModule>().To<MockSaveSyncModule>();
        Container.Bind<IAdNetwork>().To<MockAdNetwork>();
    }
}
