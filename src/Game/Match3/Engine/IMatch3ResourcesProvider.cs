/*
 * Gathers the shared assets, templates, rule sets and content names that the engine needs. Some
 * assets come as references that still have to be loaded, others as ready objects. Contents are
 * partly identified by name, so those strings have to match the names used in the catalogue.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The engine's assets and the names of well-known contents.</summary>
public interface IMatch3ResourcesProvider
{
    ContentConfigData ContentConfigData { get; }

    /// <summary>
    /// A reference and not the settings themselves, so it has to be resolved before they can be
    /// read.
    /// </summary>
    IAssetReference<MatchThreeSettings> Match3Settings { get; }

    IAssetReference<SceneObject> NoAvailableSwapsPopup { get; }

    IAssetReference<TargetSpritesConfig> TargetSpritesConfig { get; }

    /// <summary>
    /// Optional, as are the spawn effect and the spawn sounds below; callers need a null check.
    /// </summary>
    SceneObject? ComboCounter { get; }

    IEffect? SpawnFromAmuletEffect { get; }

    ISoundData? SpawnFromAmuletSoundData { get; }

    ISoundData? SpawnFromExtraBonusSoundData { get; }

    string PoolName { get; }

    string LevelRuleName { get; }

    BaseChip DefaultChip { get; }

    IAssetReference<SceneObject> WaterReference { get; }

    string UskoWaterName { get; }

    string UskoCannonName { get; }

    string CurtainName { get; }

    SlotGenerator DefaultGenerator { get; }

    IngredientHolder IngredientHolder { get; }

    GeneratorPatternContent DefaultPatternContent { get; }

    MockColorChip MockColorChip { get; }

    string MosaicName { get; }

    string MosaicBottleName { get; }

    string EnergyFieldName { get; }

    IReadOnlyCollection<string> GetAllLevelIds();

    IReadOnlyCollection<TextAsset> GetAllLevelTextSources();

    HintsConfig HintsConfig { get; }

    /// <summary>
    /// This template and the next two may be null, unlike the hints config above.
    /// </summary>
    GoalHintSlotEffectPlayer? FieldGlittingGoalHintTemplate { get; }

    FillGoalFieldHint? FillGoalFieldHintTemplate { get; }

    Hint? HintTemplate { get; }

    Match3MoveHintPrioritiesConfig MoveHintPrioritiesConfig { get; }

    PatternsRules SolutionPatterns { get; }

    BombMixesConfig MixesConfig { get; }

    int CoinTokenId { get; }
}
