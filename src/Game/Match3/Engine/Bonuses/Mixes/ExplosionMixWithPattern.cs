using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

/// <summary>A mix that blows a pattern.</summary>
public abstract class ExplosionMixWithPattern : BaseChipMix
{
    [Authored] protected BlowPattern _blowPattern = new();

    /// <summary>The hit that the mix deals.</summary>
    protected HitInfo _hit;

    /// <summary>Reserves the hit where it can and remembers those places as targets.</summary>
    protected void MarkChips(List<Int2> points) =>
        _targets.AddRange(points.Where(point => _slots.TryGetSlot(point, out var slot) && slot.TryReserveDelayHit(_hit)));
}
