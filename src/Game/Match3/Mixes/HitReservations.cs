using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Hits that were reserved ahead of an explosion, so that every one of them is taken back in the end.</summary>
internal sealed class HitReservations
{
    private readonly List<(Slot Slot, HitInfo Hit)> _inSlots = [];
    private readonly List<(IItemGridSizeBlockerHitsInterceptor Interceptor, HitInfo Hit)> _inInterceptors = [];

    public void Reserve(Slot slot, HitInfo hit)
    {
        slot.TryReserveDelayHit(hit);
        if (slot.ItemGridSizeBlockerHitsInterceptor is { } interceptor)
            _inInterceptors.Add((interceptor, hit));
        else
            _inSlots.Add((slot, hit));
    }

    public void Release()
    {
        foreach (var (interceptor, hit) in _inInterceptors)
            interceptor.RemoveDelayedHit(hit);
        foreach (var (slot, hit) in _inSlots)
            slot.RemoveDelayedHit(hit);
        _inInterceptors.Clear();
        _inSlots.Clear();
    }
}
