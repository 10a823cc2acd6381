using Orvat.HollinOfUsko.FeatureToggle.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.FeatureToggle;

public static class FeatureToggleDiContainerExtensions
{
    /// <summary>Whoever first needs the toggles must come after the player has signed in: one of them changes the player's balance.</summary>
    public static Container BindFeatureToggle(this Container container, BuiltInRemoteValues builtInValues)
    {
        container.Bind<IFirebaseRemoteConfigProvider>().ToMethod(services => new BuiltInRemoteConfigProvider(builtInValues, services.Resolve<RemoteConfig>()));
        container.Bind<IFeatureToggle>().ToMethod(services => services.Instantiate<FeatureToggleAnalytics>(services.Instantiate<Impl.FeatureToggle>()));
        container.BindAll<StarterPackFeatureToggleItem>();
        container.BindAll<SkipButtonFeatureToggleItem>();
        container.BindAll<AbExperimentFeatureToggleItem>();
        container.BindAll<ChurnFeatureToggleItem>();
        container.BindAll<PredictionPayerFeatureToggleItem>();
        container.BindAll<Match3SegmentationFeatureToggleItem>();
        container.BindAll<Match3LevelsPoolFeatureToggleItem>();
        container.BindAll<Match3LevelsBalanceFeatureToggleItem>();
        container.BindAll<ChaptersBalanceFeatureToggleItem>();
        container.BindAll<JuuskoBalanceFeatureToggleItem>();
        container.BindAll<ArcheryArenaBalanceFeatureToggleItem>();
        container.BindAll<DailyTournamentBalanceFeatureToggleItem>();
        container.BindAll<CascadeBalanceFeatureToggleItem>();
        container.BindAll<UskanBingoBalanceFeatureToggleItem>();
        container.BindAll<UskanCupBalanceFeatureToggleItem>();
        container.BindAll<StarsChallengeBalanceFeatureToggleItem>();
        container.BindAll<PuppetShowBalanceFeatureToggleItem>();
        container.BindAll<HotOffersBalanceFeatureToggleItem>();
        container.BindAll<QuestStreakBalanceFeatureToggleItem>();
        container.BindAll<DailyRewardBalanceFeatureToggleItem>();
        container.BindAll<EconomyMainBalanceFeatureToggleItem>();
        container.BindAll<ContentScalingFeatureToggleItem>();
        container.BindAll<PushNotificationsFeatureToggleItem>();
        container.BindAll<LiveOpsBalanceFeatureToggleItem>();
        container.BindAll<LavaQuestBalanceFeatureToggleItem>();
        container.BindAll<SettlementRewardsBalanceFeatureToggleItem>();
        container.BindAll<MergeBalanceFeatureToggleItem>();
        container.BindAll<AdPlacementsFeatureToggleItem>();
        return container;
    }
}
