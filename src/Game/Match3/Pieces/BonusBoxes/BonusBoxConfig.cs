using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The bonuses that boxes may hold.</summary>
public sealed class BonusBoxConfig : DataAsset
{
    [Authored] private List<ScatteredBonus> _scatteredBonuses = [];

    /// <summary>None when the box can't hold such a bonus.</summary>
    public BaseChip? GetBonusByType(BonusType type) => type == BonusType.Random
        ? _scatteredBonuses.Count == 0 ? null : _scatteredBonuses[Randomness.Game.Next(_scatteredBonuses.Count)].SpawnedChip
        : _scatteredBonuses.Find(bonus => bonus.Type == type).SpawnedChip;

    /// <summary>A bonus, as a template.</summary>
    public record struct ScatteredBonus(BonusType Type, BaseChip SpawnedChip);
}
