using Orvat.HollinOfUsko.FeatureToggle.Impl;

namespace Orvat.HollinOfUsko.FeatureToggle;

/// <summary>What features ask. Each reading may have a new answer: who needs one for the whole run keeps it.</summary>
public static class IFeatureToggleExtensions
{
    public const string DEFAULT = "default";

    public static string GetStarterPackVariant(this IFeatureToggle toggle) => VariantOf<StarterPackFeatureToggleItem>(toggle);

    public static string GetSkipButtonVariant(this IFeatureToggle toggle) => VariantOf<SkipButtonFeatureToggleItem>(toggle);

    public static string GetMatch3SegmentationEnable(this IFeatureToggle toggle) => VariantOf<Match3SegmentationFeatureToggleItem>(toggle);

    public static bool IsMatch3SegmentationEnable(this IFeatureToggle toggle) => toggle.GetItem<Match3SegmentationFeatureToggleItem>()?.IsEnabled ?? false;

    public static string GetMatch3LevelsPool(this IFeatureToggle toggle) => VariantOf<Match3LevelsPoolFeatureToggleItem>(toggle);

    public static string GetMatch3LevelsBalance(this IFeatureToggle toggle) => VariantOf<Match3LevelsBalanceFeatureToggleItem>(toggle);

    public static string GetChaptersBalance(this IFeatureToggle toggle) => VariantOf<ChaptersBalanceFeatureToggleItem>(toggle);

    public static string GetJuuskoBalance(this IFeatureToggle toggle) => VariantOf<JuuskoBalanceFeatureToggleItem>(toggle);

    public static string GetArcheryArenaBalance(this IFeatureToggle toggle) => VariantOf<ArcheryArenaBalanceFeatureToggleItem>(toggle);

    public static string GetDailyTournamentBalance(this IFeatureToggle toggle) => VariantOf<DailyTournamentBalanceFeatureToggleItem>(toggle);

    public static string GetCascadeBalance(this IFeatureToggle toggle) => VariantOf<CascadeBalanceFeatureToggleItem>(toggle);

    public static string GetUskanBingoBalance(this IFeatureToggle toggle) => VariantOf<UskanBingoBalanceFeatureToggleItem>(toggle);

    public static string GetUskanCupBalance(this IFeatureToggle toggle) => VariantOf<UskanCupBalanceFeatureToggleItem>(toggle);

    public static string GetStarsChallengeBalance(this IFeatureToggle toggle) => VariantOf<StarsChallengeBalanceFeatureToggleItem>(toggle);

    public static string GetPuppetShowBalance(this IFeatureToggle toggle) => VariantOf<PuppetShowBalanceFeatureToggleItem>(toggle);

    public static string GetHotOffersBalance(this IFeatureToggle toggle) => VariantOf<HotOffersBalanceFeatureToggleItem>(toggle);

    public static string GetQuestStreakBalance(this IFeatureToggle toggle) => VariantOf<QuestStreakBalanceFeatureToggleItem>(toggle);

    public static string GetDailyRewardBalance(this IFeatureToggle toggle) => VariantOf<DailyRewardBalanceFeatureToggleItem>(toggle);

    public static string GetLiveOpsBalance(this IFeatureToggle toggle) => VariantOf<LiveOpsBalanceFeatureToggleItem>(toggle);

    public static string GetLavaQuestBalance(this IFeatureToggle toggle) => VariantOf<LavaQuestBalanceFeatureToggleItem>(toggle);

    public static string GetSettlementRewardsBalance(this IFeatureToggle toggle) => VariantOf<SettlementRewardsBalanceFeatureToggleItem>(toggle);

    public static string GetMergeBalance(this IFeatureToggle toggle) => VariantOf<MergeBalanceFeatureToggleItem>(toggle);

    public static string GetContentScalingBalance(this IFeatureToggle toggle) => toggle.GetItem<IContentScalingFeatureToggleItem>()?.ConfigKey ?? DEFAULT;

    /// <summary>The toggle alone; <see cref="DeveVudodad.Ads.AdPlacementsRollout"/> has other reasons, too.</summary>
    public static bool IsAdPlacementsEnabled(this IFeatureToggle toggle) => toggle.GetItem<AdPlacementsFeatureToggleItem>()?.IsEnabled ?? false;

    /// <summary>The player's groups in all experiments, with colons between them.</summary>
    public static string GetAbCohort(this IFeatureToggle toggle) => string.Join(':', toggle.GetAllAbExperimentCohortVariants().Distinct());

    /// <summary>Without the experiments that the player has no part in.</summary>
    public static string[] GetAllAbExperimentCohortVariants(this IFeatureToggle toggle) =>
        Array.FindAll(toggle.GetItem<AbExperimentFeatureToggleItem>()?.CohortVariants ?? [], cohort => cohort.Length > 0);

    public static string GetAbExperiment1CohortVariant(this IFeatureToggle toggle) => CohortOf(toggle, 1);

    public static string GetAbExperiment2CohortVariant(this IFeatureToggle toggle) => CohortOf(toggle, 2);

    public static string GetAbExperiment3CohortVariant(this IFeatureToggle toggle) => CohortOf(toggle, 3);

    public static string GetAbExperiment4CohortVariant(this IFeatureToggle toggle) => CohortOf(toggle, 4);

    public static string GetAbExperiment5CohortVariant(this IFeatureToggle toggle) => CohortOf(toggle, 5);

    public static string GetAbExperiment6CohortVariant(this IFeatureToggle toggle) => CohortOf(toggle, 6);

    public static string GetPChurn7(this IFeatureToggle toggle) => toggle.GetItem<ChurnFeatureToggleItem>()?.PChurn7 ?? "";

    public static string GetPChurnPayer7(this IFeatureToggle toggle) => toggle.GetItem<ChurnFeatureToggleItem>()?.PChurnPayer7 ?? "";

    public static string GetPFirstConversion7(this IFeatureToggle toggle) => toggle.GetItem<ChurnFeatureToggleItem>()?.PFirstConversion7 ?? "";

    public static string GetEconomyMainBalanceAnalyticsJson(this IFeatureToggle toggle) => toggle.GetItem<EconomyMainBalanceFeatureToggleItem>()?.AnalyticsJson ?? "";

    private static string CohortOf(IFeatureToggle toggle, int experiment) => toggle.GetItem<AbExperimentFeatureToggleItem>()?.CohortVariants[experiment - 1] ?? "";

    private static string VariantOf<T>(IFeatureToggle toggle) where T : VariantFeatureToggleItem => toggle.GetItem<T>()?.Variant ?? DEFAULT;
}
