using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.Ads;

public sealed class AdsInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<AdsResourcesProvider> _resources = new();

    /// <summary>Where the ads come from while nobody advertises.</summary>
    [Authored] private AssetReference<HouseAdsResourcesProvider> _houseAds = new();

    public override void InstallBindings()
    {
        Container.BindAsset(_houseAds);
        Container.Bind<HouseAds>(typeof(HouseAds), typeof(IAdNetwork));
        Container.BindAll<DailyTime>();
        Container.BindAdEvents();
        var config = Container.Resolve<RemoteConfig>();
        Container.BindAdsController(config.ApplovinAdsConfig ?? new ApplovinAdsConfig());
        if (config is { ApplovinAdsConfig.IsEnabled: true, AdsTargetingConfig.IsEnabled: true })
            Container.BindAdsTargeting(config, _resources);
    }
}

public static class AdsTargetingDiContainerExtensions
{
    /// <summary>What is switched off isn't bound. Whoever offers something for ads asks for its presenter, and does without.</summary>
    public static void BindAdsTargeting(this Container container, RemoteConfig config, IAssetReference<AdsResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.BindAll<AdsTargetingModule>().Later();
        container.Bind<IAdsTargetingService>().To<AdsTargetingService>();
        container.Bind<ICriteriaChecker>().To<PurchaseCriteriaChecker>();
        container.Bind<ICohortChangeHandler>().To<CohortChangeHandler>();
        container.Bind<IAdsAnalytics>().To<ApplovinAdsAnalytics>();
        container.BindAll<AdViewPoint>();
        container.Bind<AdWindows>();
        container.BindCheatsPart<AdsTargetingCheatsPart>();
        container.BindCheatsPart<AdPlacementsRolloutCheatsPart>();
        if (config.LivesForAdsConfig is { IsEnabled: true })
            container.BindLivesForAds();
        if (config.DailyAdChestConfig is { IsEnabled: true })
            container.BindDailyAdChest();
        var saves = container.Resolve<ISaveStateProvider>();
        if (!AdPlacementsRollout.IsEnabled(saves.AdPlacementsRolloutSave, saves.FeatureToggleSave, container.Resolve<IFeatureToggle>().IsAdPlacementsEnabled()))
            return;
        if (config.BankAdConfig is { IsEnabled: true })
            container.BindBankAd();
        if (config.ClaimX2Config is { IsEnabled: true })
            container.BindClaimX2();
    }

    private static void BindLivesForAds(this Container container)
    {
        container.BindBalance<LivesForAdsBalance>(resources => resources.LivesBalance, balance => balance.Rewards.Count > 0, "LivesForAds");
        container.Bind<LivesCountViewPointCondition>();
        container.BindAll<LivesForAds>();
        container.Bind<LivesForAdsViewPointPresenter>();
    }

    private static void BindDailyAdChest(this Container container)
    {
        container.BindBalance<DailyAdChestBalance>(resources => resources.ChestBalance, balance => balance.Rewards.Count > 0, "DailyAdChest");
        container.Bind<IDailyAdChestSaveProvider>().To<DailyAdChestSaveProvider>();
        container.BindAll<DailyCycle>();
        container.BindAll<DailyAdChest>();
        container.BindAll<DailyAdChestTutorial>();
        container.Bind<DailyChestPresenter>();
        container.BindAll<DailyChestTimerAdapter>().Later();
        container.BindCheatsPart<DailyAdChestCheatsPart>();
    }

    private static void BindBankAd(this Container container)
    {
        container.BindBalance<BankAdBalance>(resources => resources.BankBalance, balance => balance.Rewards.Count > 0, "BankAd");
        container.Bind<IBankAdSaveProvider>().To<BankAdSaveProvider>();
        container.BindAll<BankAdCycle>();
        container.BindAll<BankAd>();
        container.BindAll<BankAdPresenter>().Later();
        container.BindAll<BankAdTimerAdapter>().Later();
        container.BindCheatsPart<BankAdCheatsPart>();
    }

    private static void BindClaimX2(this Container container)
    {
        container.BindBalance<ClaimX2Balance>(resources => resources.DoublingBalance, balance => balance.ViewsPerDay > 0, "ClaimX2");
        container.Bind<IClaimX2SaveProvider>().To<ClaimX2SaveProvider>();
        container.BindAll<ClaimX2Cycle>();
        container.BindAll<ClaimX2>();
        container.BindAll<ClaimX2Presenter>();
        container.BindCheatsPart<ClaimX2CheatsPart>();
    }

    private static void BindBalance<T>(
        this Container container, Func<AdsResourcesProvider, DocumentReference<Dictionary<string, T>>> choose, Func<T, bool> isValid, string feature) where T : AdBalance =>
        container.Bind<CohortBalanceLoader<T>>().ToMethod(services => new CohortBalanceLoader<T>(
            () => choose(services.Resolve<AdsResourcesProvider>()).Read()!, $"{feature} balance config is empty", isValid));
}
