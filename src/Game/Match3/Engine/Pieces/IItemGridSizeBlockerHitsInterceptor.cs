namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A block of several cells that takes their hits as one.</summary>
public interface IItemGridSizeBlockerHitsInterceptor : IItemGridSize, IMultiSlotMechanic, IDestroyable, ISlotContent
{
    /// <summary>The hit in progress, for all covered slots.</summary>
    HitInfo CurrentHit { get; set; }

    /// <summary>The reserved hits of all covered slots.</summary>
    HashSet<HitInfo> DelayedHits { get; }

    bool CanReserveDelayHit(HitInfo hit, Slot hitTargetSlot);

    bool TryReserveDelayHit(HitInfo hit, Slot hitTargetSlot)
    {
        if (!CanReserveDelayHit(hit, hitTargetSlot))
            return false;
        DelayedHits.Add(hit);
        return true;
    }

    void RemoveDelayedHit(HitInfo hit)
    {
        DelayedHits.Remove(hit);
        if (IsMarkedForDestroy)
            ParentSlot?.RecalculateMarkForDestroy();
    }
}
