using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.DeveVudodad.Match3.Impl.Systems;
using Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;
using Orvat.DeveVudodad.Purchases;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Analytics;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Binds the services of the match-3 scene. Those of the whole game come from the context above.</summary>
public sealed class Match3TouchAndFeelInstaller : ContextInstaller
{
    [Authored] private BoomerangTargetContentCommonConfig _boomerangTargetContentCommonConfig = null!;
    [Authored] private GoalLinkedContentConfig _goalLinkedContentConfig = null!;
    [Authored] private Match3ResourcesProvider _match3ResourcesProvider = null!;
    [Authored] private MechanicUniversalTutorialsConfig _mechanicTutorials = null!;
    [Authored] private MechanicUniversalTutorialAnchorsConfig _mechanicTutorialAnchors = null!;
    [Authored] private SunArtifactSystemResourcesReference _sunArtifactSystemResources = null!;
    [Authored] private RainbowTilesConfig _rainbowTilesConfig = null!;
    [Authored] private GameCameraFieldShake _gameCameraFieldShake = null!;
    [Authored] private M3BackgroundsForCheatProvider _backgroundsForCheats = null!;

    public override void InstallBindings()
    {
        Container.BindAll<Match3SessionInfoModule>();
        Container.BindAll<Match3ResourcesProvider>().ToInstance(_match3ResourcesProvider);
        Container.Bind<ContentConfigData>().ToInstance(_match3ResourcesProvider.ContentConfigData);
        Container.Bind<MechanicUniversalTutorialsConfig>().ToInstance(_mechanicTutorials);
        Container.Bind<MechanicUniversalTutorialAnchorsConfig>().ToInstance(_mechanicTutorialAnchors);
        Container.Bind<CurrentMechanicTutorial>();
        Container.Bind<GameCameraFieldShake>().ToInstance(_gameCameraFieldShake);
        BindScene();
        BindBoomerangs();
        BindSystems();
        Container.Bind<M3BackgroundsForCheatProvider>().ToInstance(_backgroundsForCheats);
        Container.BindCheatsPart<M3TrackerCheatsPart>();
        Container.BindCheatsPart<Match3SceneSubmoduleCheatsPart>();
    }

    private void BindScene()
    {
        Container.Bind<Match3SceneSubmodule>(
            typeof(Match3SceneSubmodule), typeof(BaseMatch3SceneSubmodule), typeof(IMatch3Scene), typeof(IInitializable), typeof(IDisposable));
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
        Container.BindAll<LevelFinishDataCollector>();
        Container.BindAll<LevelSessionChangeTimeLogger>();
    }

    private void BindBoomerangs()
    {
        Container.BindAll<BoomerangTargetContentCommonConfig>().ToInstance(_boomerangTargetContentCommonConfig);
        Container.BindAll<GoalLinkedContentConfig>().ToInstance(_goalLinkedContentConfig);
        Container.BindAll<BoomerangCalculator>();
        Container.BindAll<BoomerangPointTargetProvider>();
        BindBoomerangWithPattern<BoomerangHorizontalRocketTargetProvider>();
        BindBoomerangWithPattern<BoomerangVerticalRocketTargetProvider>();
        BindBoomerangWithPattern<BoomerangM5BombTargetProvider>();
        Container.BindAll<BoomerangsTargets>();
    }

    private void BindBoomerangWithPattern<T>() where T : BoomerangChipWithPatternTargetProvider =>
        Container.Bind<T>(typeof(T), typeof(BoomerangChipWithPatternTargetProvider));

    private void BindSystems()
    {
        Container.BindAll<GeneratorSystem>();
        Container.BindAll<TouchAndFeelFallSystem>();
        Container.BindAll<TouchAndFeelAppearingSystem>();
        Container.BindAll<AutoMatchSystem>();
        Container.BindAll<TouchAndFeelFallingTargetSlotProvider>();
        Container.BindAll<FieldActivity>();
        Container.BindAll<CurtainsSystem>();
        Container.BindAll<ColoredTargetCountersSystem>();
        Container.BindAll<ChipsScatterer>();
        Container.BindAll<FloorScatterer>();
        Container.BindAll<FloorScatterersSystem<UskoSandbox>>();
        Container.BindAll<CactusSystem>();
        Container.BindAll<PhysalisSystem>();
        Container.BindAll<ColorChipHitterWithSlotDetach>();
        Container.BindAll<ExplosionImpulseDistributor>();
        Container.BindAll<HitsToFloorContentConductorsDeterminer>();
        Container.BindAll<SlotHidersSystem>();
        Container.BindAll<ExplodersActivityChecker>();
        Container.BindAll<ClustersSystem>();
        Container.BindAll<WaterSystem>();
        Container.BindSpawnersServices();
        Container.BindAll<TilemapRendererMechanicsView>();
        Container.BindAll<MosaicsSystem>();
        Container.BindAll<EnergyFieldsSystem>();
        Container.BindAll<FieldSweeper>();
        Container.BindAll<MagnetsRainbowPathFinder>();
        Container.BindAll<RainbowTilesConfig>().ToInstance(_rainbowTilesConfig);
        Container.BindSunArtifact(_sunArtifactSystemResources);
        Container.BindAll<IngredientPathProvider>();
        Container.BindAll<Match3FixedUpdateSequenceSystem>();
        Container.BindAll<UnaffectedHitsContentDeterminer>();
        Container.BindAll<ComeBackLocker>();
        Container.BindAll<QueuedExplodersSystem>();
        Container.BindAll<OnPlayerMoveDamageChainEndedSender>();
        Container.BindAll<CoinsProgressLostSetter>();
        Container.BindAll<LifeProgressLostSetter>();
        Container.BindAll<ExtraBonusesSpawner>().NonLazy();
    }
}
