using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Workbench.Levels;

/// <summary>Binds what pieces ask for beside a board that only stands there, and chooses its level.</summary>
public sealed class StillBoardInstaller : ContextInstaller
{
    [Authored] private LevelPools _levelPools = null!;
    [Authored] private TilemapSlotRenderer _ground = null!;
    [Authored] private RainbowTilesConfig _rainbowTiles = null!;
    [Authored] private SunArtifactSystemResourcesReference _suns = null!;

    public override void InstallBindings()
    {
        Container.Bind<LevelPools>().ToInstance(_levelPools);
        Container.Bind<TilemapSlotRenderer>().ToInstance(_ground);
        Container.BindAll<StillLevel>();
        Container.BindAll<StillFallSystem>();
        Container.BindPieceServices(_rainbowTiles, _suns);
    }
}

/// <summary>Hands the board its ground and its level before that looks for them.</summary>
public sealed class StillLevel(IMatch3Module match3, LevelPools levelPools, Match3Field field, TilemapSlotRenderer ground) : IInitializable
{
    public void Initialize()
    {
        field.Ground = ground;
        match3.CurrentLevelAsset = LevelStarter.OwnLevel ?? LevelStarter.FindFirstLevel(levelPools);
        match3.CurrentLevelId = match3.CurrentLevelAsset?.Name;
    }
}

/// <summary>Lets nothing fall.</summary>
public sealed class StillFallSystem : IFallSystem
{
    public void FallChips()
    {
    }

    public void StopLanding(BaseChip chip)
    {
    }
}
