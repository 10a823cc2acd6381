using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Assets;
using Orvat.Framework.Loader.Impl;
using Orvat.Framework.Saves;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Match3.Impl;

public static class Match3Bindings
{
    /// <summary>What the whole game needs to start levels and to hear of them. Needs the common configuration of levels.</summary>
    public static Container BindMatch3(this Container container) => container.BindMatch3<Match3Module>();

    /// <summary>The same, where levels are started in another way.</summary>
    public static Container BindMatch3<T>(this Container container) where T : Match3Module
    {
        container.BindAll<LevelsBalanceProvider>();
        container.BindAll<M3BalanceVariantProvider>();
        container.BindFactory<BoosterUnlockRequirement.Factory>().To<BoosterUnlockRequirement>();
        container.Bind<Match3SceneLoader>();
        container.Bind<NewBoosters>();
        container.BindAll<T>();
        container.BindAll<ProgressLostAggregator>();
        container.BindAll<LevelDlgReporter>();
        container.BindAll<LevelStartEventSender>();
        container.BindQuickBuyEvents();
        container.BindLevelEvents();
        return container;
    }

    /// <summary>Helps those who fail a level again and again. Needs the levels chart.</summary>
    public static Container BindExtraMovesByFails(this Container container, IAssetReference<ExtraMovesByFailsResourcesData> resources)
    {
        container.BindAsset(resources);
        container.BindAll<ExtraMovesByFailsModule>().Later();
        return container;
    }

    /// <summary>Lets a level count as lost when the game is closed in its middle. Needs the signals of the save.</summary>
    public static Container BindLevelLeaving(this Container container)
    {
        container.BindAll<LastGameSessionDataProvider>();
        container.BindAll<M3LifeBurnerWhileApplicationUnfocused>();
        container.BindSignal<BeforeSaveStateSignal, M3LifeBurnerWhileApplicationUnfocused>((burner, signal) => burner.OnBeforeSave(signal.SaveTrigger));
        container.BindSignal<BeforeSaveStateSignal, LastGameSessionDataProvider>((provider, signal) => provider.OnBeforeSave(signal.SaveTrigger));
        return container;
    }
}
