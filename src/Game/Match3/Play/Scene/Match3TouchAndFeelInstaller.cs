using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.DeveVudodad.Match3.Impl.Systems;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Binds the services of the match-3 scene. Those of the whole game come from the context above.</summary>
public sealed class Match3TouchAndFeelInstaller : BaseMatch3Installer
{
    [Authored] private MechanicUniversalTutorialsConfig _mechanicTutorials = null!;
    [Authored] private MechanicUniversalTutorialAnchorsConfig _mechanicTutorialAnchors = null!;
    [Authored] private SunArtifactSystemResourcesReference _sunArtifactSystemResources = null!;
    [Authored] private RainbowTilesConfig _rainbowTilesConfig = null!;
    [Authored] private GameCameraFieldShake _gameCameraFieldShake = null!;
    [Authored] private M3BackgroundsForCheatProvider _backgroundsForCheats = null!;

    public override void InstallBindings()
    {
        BindLevels();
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

    private void BindSystems()
    {
        Container.BindAll<GeneratorSystem>();
        Container.BindAll<TouchAndFeelFallSystem>();
        Container.BindAll<TouchAndFeelAppearingSystem>();
        Container.BindAll<AutoMatchSystem>();
        Container.BindAll<CurtainsSystem>();
        Container.BindAll<ColoredTargetCountersSystem>();
        Container.BindAll<WaterSystem>();
        Container.BindSpawnersServices();
        Container.BindPieceServices(_rainbowTilesConfig, _sunArtifactSystemResources);
        Container.BindAll<EnergyFieldsSystem>();
        Container.BindAll<Match3FixedUpdateSequenceSystem>();
        Container.BindAll<OnPlayerMoveDamageChainEndedSender>();
        Container.BindAll<CoinsProgressLostSetter>();
        Container.BindAll<LifeProgressLostSetter>();
        Container.BindAll<ExtraBonusesSpawner>().NonLazy();
    }
}
