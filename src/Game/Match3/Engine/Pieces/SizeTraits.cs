namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that covers several cells.</summary>
public interface IItemGridSize
{
    int SizeX { get; }

    int SizeY { get; }
}

/// <summary>A content of several cells that shrinks as it takes damage.</summary>
public interface IItemGridDynamicSize
{
    bool HasSlotAfterCurrentDamage(Slot slot, int reservedDamage);
}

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

/// <summary>A mechanic on several slots.</summary>
public interface IMultiSlotMechanic
{
    List<Slot> OccupiedSlots { get; }
}

/// <summary>A content whose life is spread over its slots.</summary>
public interface ILifeDistributedInSlotsMechanic
{
    int GetLayerInSlot(Slot slot, out int processedDamage);
}

/// <summary>A content that shares its life with others.</summary>
public interface ILifeCoupledContent
{
    IReadOnlyList<BaseSlotContent?> LifeCoupledContent { get; }
}
