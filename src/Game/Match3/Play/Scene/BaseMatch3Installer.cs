using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.Purchases;
using Orvat.HollinOfUsko.Analytics;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Binds what every board has. The services of the whole game come from the context above.</summary>
public abstract class BaseMatch3Installer : ContextInstaller
{
    [Authored] private BoomerangTargetContentCommonConfig _boomerangTargetContentCommonConfig = null!;
    [Authored] private GoalLinkedContentConfig _goalLinkedContentConfig = null!;
    [Authored] private Match3ResourcesProvider _match3ResourcesProvider = null!;

    protected void BindLevels()
    {
        Container.BindAll<Match3SessionInfoModule>();
        Container.BindAll<Match3ResourcesProvider>().ToInstance(_match3ResourcesProvider);
        Container.Bind<ContentConfigData>().ToInstance(_match3ResourcesProvider.ContentConfigData);
    }

    protected void BindScene()
    {
        Container.BindAll<LevelPanels>();
        Container.Bind<Match3SceneSubmodule>(
            typeof(Match3SceneSubmodule), typeof(BaseMatch3SceneSubmodule), typeof(IMatch3Scene), typeof(IInitializable), typeof(IDisposable));
        Container.BindAll<LevelPanelsHider>();
        Container.BindAll<LevelEarnings>();
        Container.BindAll<BonusCombo>();
        Container.Bind<LevelCelebration>();
        Container.Bind<AmuletBonuses>();
        Container.Bind<MatchThreeSettings>().ToGetter<Match3SceneSubmodule>(scene => scene.M3Settings);
        Container.BindAll<ContentConfig>();
        Container.BindAll<ChipNameDataProvider>();
        Container.BindAll<Slots>();
        Container.BindAll<Match3Field>();
        Container.BindAll<MovesFinder>();
        Container.BindAll<SlotHitEffectPlayer>();
        Container.BindAll<ScoreEffectPlayer>();
        Container.BindAll<Content>();
        Container.BindAll<HintController>();
        Container.BindAll<FallingPathGetter>();
        Container.BindAll<LevelTransactionsAnalyticsFromGetter>();
        // Nobody asks for it, yet it has to be there from the first level on.
        Container.BindAll<Match3RewardTransactionMaker>().NonLazy();
        Container.BindAll<BonusActivationDataCollector>();
        // Levels are also played without the game around them.
        if (!Container.HasBinding<IInAppPurchasesModule>())
            return;
        Container.BindAll<StandingAtLevelStart>();
        Container.BindAll<LevelFinishDataCollector>();
        Container.BindAll<LevelFinishSignalSender>();
        Container.BindAll<LevelSessionChangeTimeLogger>();
    }

    protected void BindBoomerangs()
    {
        Container.BindAll<BoomerangTargetContentCommonConfig>().ToInstance(_boomerangTargetContentCommonConfig);
        Container.BindAll<GoalLinkedContentConfig>().ToInstance(_goalLinkedContentConfig);
        Container.BindAll<BoomerangCalculator>();
        Container.BindAll<BoomerangPointTargetProvider>();
        BindBoomerangWithPattern<BoomerangHorizontalRocketTargetProvider>();
        BindBoomerangWithPattern<BoomerangVerticalRocketTargetProvider>();
        BindBoomerangWithPattern<BoomerangM5BombTargetProvider>();
    }

    private void BindBoomerangWithPattern<T>() where T : BoomerangChipWithPatternTargetProvider =>
        Container.Bind<T>(typeof(T), typeof(BoomerangChipWithPatternTargetProvider));
}
