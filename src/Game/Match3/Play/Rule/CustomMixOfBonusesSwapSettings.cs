/*
 * Ties a set of flight settings to a pair of bonuses, recognised by the names of their scene
 * objects. UskoLevelRule asks Fits with the names of the swapped chips, first chip first, and
 * takes the settings of the first entry that agrees.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>How certain bonuses fly together.</summary>
public sealed class CustomMixOfBonusesSwapSettings
{
    /// <summary>
    /// The default is 0, which is no named member, so an entry left at it fits no pair.
    /// </summary>
    [Authored] private MixComparingType _mixComparingType = default;
    [Authored] private BaseChip? _firstBonus = null;
    [Authored] private BaseChip? _secondBonus = null;
    [Authored] private MixOfBonusesSwapSettings _mixOfBonusesSwapSettings = new();

    public MixOfBonusesSwapSettings MixOfBonusesSwapSettings => _mixOfBonusesSwapSettings;

    private string FirstBonusName => _firstBonus?.SceneObject.Name ?? "";

    private string SecondBonusName => _secondBonus?.SceneObject.Name ?? "";

    public bool Fits(string first, string second) => _mixComparingType switch
    {
        MixComparingType.ByFirstBonus => first == FirstBonusName,
        MixComparingType.BySecondBonus => second == SecondBonusName,
        MixComparingType.ByBothBonuses => new StringPair(first, second) == new StringPair(FirstBonusName, SecondBonusName),
        _ => false,
    };
}
