using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Hits that an exploder reserved, to be given back when it ends: slots would wait for them for ever.</summary>
public sealed class ReservedHits
{
    /// <summary>What a block of several cells covers is reserved at the block.</summary>
    private readonly List<(Slot Slot, IItemGridSizeBlockerHitsInterceptor? Interceptor, HitInfo Hit)> _hits = [];

    /// <summary>Whether the slot takes the hit or not, it is given back.</summary>
    public void Reserve(Slot slot, HitInfo hit)
    {
        slot.TryReserveDelayHit(hit);
        Add(slot, hit);
    }

    /// <summary>For a hit that is reserved already.</summary>
    public void Add(Slot slot, HitInfo hit) => _hits.Add((slot, slot.ItemGridSizeBlockerHitsInterceptor, hit));

    public void Release()
    {
        foreach (var (slot, interceptor, hit) in _hits)
        {
            if (interceptor is null)
                slot.OrNone()?.RemoveDelayedHit(hit);
            else
                interceptor.OrNone()?.RemoveDelayedHit(hit);
        }
        _hits.Clear();
    }
}
