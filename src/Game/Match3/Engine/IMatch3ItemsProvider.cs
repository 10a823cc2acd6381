/*
 * Declares three read-only lookups for the engine. The first searches the content templates by
 * kind, type or name, the second gives booster and scene settings, and the third finds the balance
 * of a level. Lookups that can miss say so by a null result or a false return, so callers have to
 * handle both forms.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.Framework.Assets;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Questions about all templates of the content catalogue.</summary>
public interface IMatch3ItemsProvider
{
    List<BaseSlotContent> GetNotDynamicGridSizeContent();

    List<BaseSlotContent> GetDynamicGridSizeContent();

    List<BaseBlock> GetGridSizeBlockers();

    List<BaseBlock> GetImmortalBlocks();

    /// <summary>
    /// The constraint admits interfaces as well as classes, so templates can be asked for by a
    /// capability they share.
    /// </summary>
    List<T> GetSlotContent<T>() where T : class;

    List<BaseChip> GetIngredientsChips();

    List<string> GetTargetsContent();

    /// <summary>
    /// Null is a possible answer, so a name taken from level data needs a check before use.
    /// </summary>
    ILiveContent? GetContentByName(string name);

    IEnumerable<Content.Item> GetContentItems();
}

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
    /// Null is a possible answer for an id.
    /// </summary>
    BaseBoosterConfig? GetBoosterConfig(int id);
}

/// <summary>Answers which balance a level has for this player now.</summary>
public interface ILevelsBalanceProvider
{
    LevelBalance DefaultLevelBalance { get; }

    bool TryGetLevelBalanceFromMain(TextAsset levelAsset, out LevelBalance levelBalance);

    bool TryGetLevelBalanceFromMain(string levelName, out LevelBalance levelBalance);

    /// <summary>
    /// The out value is not marked nullable even for a false return, so the flag must be read
    /// first.
    /// </summary>
    bool TryGetLevelBalance(TextAsset levelAsset, string? balanceId, out LevelBalance levelBalance);

    bool TryGetLevelBalance(string levelName, string? balanceId, out LevelBalance levelBalance);
}
