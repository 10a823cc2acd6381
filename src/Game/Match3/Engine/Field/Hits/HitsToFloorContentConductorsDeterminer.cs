using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Tells which contents let a hit through to the floor below them.</summary>
public sealed class HitsToFloorContentConductorsDeterminer
{
    public bool IsContentHitsToFloorConductor(BaseSlotContent? content) =>
        content is null or ColorChip or IBomb or IngredientChip or MockColorChip;
}
