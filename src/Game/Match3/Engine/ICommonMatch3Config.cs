/*
 * Gives read access to booster configs, the assets of two booster windows, the load data of the
 * match-3 scene and a few numbers for the level and its rewards.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Assets;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Boosters, the match-3 scene and the colour that counts as coins.</summary>
public interface ICommonMatch3Config
{
    IReadOnlyCollection<int> BoostersConfigIds { get; }

    IAssetReference<SceneObject> BoosterPurchaseWindowReference { get; }

    IAssetReference<SceneObject> NewUnlockedBoosterWindowAssetReference { get; }

    ISceneLoadData Match3SceneLoadData { get; }

    AmuletConfig[] StartBombsConfigs { get; }

    float LevelFieldShowDelay { get; }

    ItemColor ResourcedColorChip { get; }

    int ProgressUnlockCollectCoins { get; }

    int ProgressUnlockCollectCrystals { get; }

    /// <summary>
    /// Null is a possible answer, so check it before reading a config found by id.
    /// </summary>
    BaseBoosterConfig? GetBoosterConfig(int id);
}
