using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Assets;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What the whole game knows of levels: the boosters, and how the match-3 scene is loaded.</summary>
public sealed class CommonMatch3Config : DataAsset, ICommonMatch3Config
{
    [Authored] private Dictionary<int, BaseBoosterConfig> _boostersConfig = [];
    [Authored] private AssetReference<SceneObject> _boosterPurchaseWindowReference = new();
    [Authored] private AssetReference<SceneObject> _newUnlockedBoosterWindowAssetReference = new();
    [Authored] private ISceneLoadData _match3SceneLoadData = null!;
    [Authored] private float _levelFieldShowDelay = 0;
    [Authored] private Match3ResourcesConfig _match3ResourcesConfig = null!;

    public IReadOnlyCollection<int> BoostersConfigIds => _boostersConfig.Keys;

    public IAssetReference<SceneObject> BoosterPurchaseWindowReference => _boosterPurchaseWindowReference;

    public IAssetReference<SceneObject> NewUnlockedBoosterWindowAssetReference => _newUnlockedBoosterWindowAssetReference;

    public ISceneLoadData Match3SceneLoadData => _match3SceneLoadData;

    public AmuletConfig[] StartBombsConfigs => field ??= [.. _boostersConfig.Values.OfType<AmuletConfig>()];

    public float LevelFieldShowDelay => _levelFieldShowDelay;

    public ItemColor ResourcedColorChip => _match3ResourcesConfig.ResourcedColor;

    public int ProgressUnlockCollectCoins => _match3ResourcesConfig.ProgressUnlockCollectCoins;

    public int ProgressUnlockCollectCrystals => _match3ResourcesConfig.ProgressUnlockCollectCrystals;

    public BaseBoosterConfig? GetBoosterConfig(int id) => _boostersConfig.GetValueOrDefault(id);
}
