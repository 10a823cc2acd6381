using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Hides what is in its slot. Chips fall on below it.</summary>
public sealed class UskoCloud : Match3Modifier, IOverBlockContent
{
    public bool IsFallingBlocker => false;

    public override bool IsDestroyableFloor => false;
}
