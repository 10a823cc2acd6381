using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Glass over a slot, which takes the hits. Chips fall below it as anywhere.</summary>
public sealed class UskoObsidian : Match3Modifier, IOverBlockContent
{
    public bool IsFallingBlocker => false;

    public override bool IsDestroyableFloor => false;
}
