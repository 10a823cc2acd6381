using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Accepts bonuses with a pattern that no match of colours can take.</summary>
public sealed class UskoBombFilter : ContentFilter
{
    public override bool IsContentAllowed(BaseSlotContent content) => content is UskoBombWithPattern and not IColoredMatchable;
}
