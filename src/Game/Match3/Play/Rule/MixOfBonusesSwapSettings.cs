/*
 * Holds the authored timing, tweens, sound, effect and sorting for two bonuses that fly together,
 * and the entries that reserve such settings for certain pairs. UskoLevelRule picks an entry
 * through Fits, or falls back to its default settings, and reads the values while it plays the
 * merge. Nothing here changes at run time.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// How two swapped bonuses fly together: either both straight to the second one's place, or first past each other by half a slot.
/// </summary>
public sealed class MixOfBonusesSwapSettings
{
    /// <summary>
    /// Also the length of the whole flight when there is one stage, and then it applies to both
    /// chips.
    /// </summary>
    [Authored] private float _swapFirstStageDuration = 0.2f;
    [Authored] private ITweenSequenceData? _firstStageHorizontalTween = null;
    [Authored] private ITweenSequenceData? _firstStageVerticalTween = null;
    /// <summary>
    /// Decides which fields count. With it, both chips use the first-stage and then the
    /// second-stage tweens, and the durations add up: 0.2 and 0.2 make 0.4 seconds. Without it, the
    /// second-stage fields are ignored.
    /// </summary>
    [Authored] private bool _isTwoStageSwap = false;
    [Authored] private float _swapSecondStageDuration = 0.2f;
    [Authored] private ITweenSequenceData? _secondStageHorizontalTween = null;
    [Authored] private ITweenSequenceData? _secondStageVerticalTween = null;
    [Authored] private IEffect? _effect = null;
    /// <summary>
    /// Moves the second bonus in a one-stage swap, where the first-stage tween moves just the first
    /// bonus. A two-stage swap does not read it.
    /// </summary>
    [Authored] private ITweenSequenceData? _secondBonusTween = null;
    [Authored] private ISoundData? _mixStartSound = null;
    /// <summary>
    /// The layer name and the order offset below take effect only when this is set, and then for
    /// both chips.
    /// </summary>
    [Authored] private bool _needChangeSortingLayer = false;
    [Authored] private string _newSortingLayer = "";
    [Authored] private int _sortingOrderOffset = 0;

    public float SwapFirstStageDuration => _swapFirstStageDuration;

    public ITweenSequenceData? FirstStageHorizontalTween => _firstStageHorizontalTween;

    public ITweenSequenceData? FirstStageVerticalTween => _firstStageVerticalTween;

    public bool IsTwoStageSwap => _isTwoStageSwap;

    public float SwapSecondStageDuration => _swapSecondStageDuration;

    public ITweenSequenceData? SecondStageHorizontalTween => _secondStageHorizontalTween;

    public ITweenSequenceData? SecondStageVerticalTween => _secondStageVerticalTween;

    public IEffect? Effect => _effect;

    public ITweenSequenceData? SecondBonusTween => _secondBonusTween;

    public ISoundData? MixStartSound => _mixStartSound;

    public bool NeedChangeSortingLayer => _needChangeSortingLayer;

    public string NewSortingLayer => _newSortingLayer;

    public int SortingOrderOffset => _sortingOrderOffset;
}

/// <summary>How certain bonuses fly together.</summary>
public sealed class CustomMixOfBonusesSwapSettings
{
    /// <summary>
    /// Its default of 0 is not a named member, so Fits answers false until a type is chosen.
    /// </summary>
    [Authored] private MixComparingType _mixComparingType = default;
    [Authored] private BaseChip? _firstBonus = null;
    [Authored] private BaseChip? _secondBonus = null;
    [Authored] private MixOfBonusesSwapSettings _mixOfBonusesSwapSettings = new();

    public MixOfBonusesSwapSettings MixOfBonusesSwapSettings => _mixOfBonusesSwapSettings;

    private string FirstBonusName => _firstBonus?.SceneObject.Name ?? "";

    private string SecondBonusName => _secondBonus?.SceneObject.Name ?? "";

    /// <summary>
    /// The order of the arguments matters when one bonus is compared: the first name is checked
    /// against the first bonus, the second against the second.
    /// </summary>
    public bool Fits(string first, string second) => _mixComparingType switch
    {
        MixComparingType.ByFirstBonus => first == FirstBonusName,
        MixComparingType.BySecondBonus => second == SecondBonusName,
        MixComparingType.ByBothBonuses => new StringPair(first, second) == new StringPair(FirstBonusName, SecondBonusName),
        _ => false,
    };
}

/// <summary>Which bonuses of a swap have to be the named ones.</summary>
public enum MixComparingType
{
    ByFirstBonus = 1,
    BySecondBonus = 2,
    /// <summary>In any order.</summary>
    ByBothBonuses = 3,
}
