/*
 * Sorts contents by type, and for some by state, into those that a hit leaves unchanged.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Systems;

/// <summary>Tells which contents hits do nothing to.</summary>
public sealed class UnaffectedHitsContentDeterminer
{
    /// <summary>
    /// Null answers true too, as it is not IDestroyable.
    /// </summary>
    public bool IsUnaffectedHitsContent(BaseSlotContent? content) =>
        content is ITurnOffAble { IsTurnedOn: false } or IngredientChip or IBlaster or MockColorChip or IImmortalHitTarget or not IDestroyable;
}
