using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A bottle on a shelf of several. Its colour changes until it is drunk.</summary>
public sealed class Potion : ClusterElement
{
    public override void Repaint(ItemColor color)
    {
        if (IsTurnedOn)
            base.Repaint(color);
    }
}
