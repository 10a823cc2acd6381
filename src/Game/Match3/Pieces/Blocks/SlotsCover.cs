using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The slots that an obstacle stands on, and the hits on their way to any of them.</summary>
internal sealed class SlotsCover(BaseSlotContent owner)
{
    public List<Slot> OccupiedSlots { get; } = [];

    public HashSet<HitInfo> DelayedHits { get; } = [];

    /// <summary>What the slots are busy with. The owner remembers its last hit longer.</summary>
    public HitInfo HitOfSlots { get; set; }

    /// <summary>Column by column. Holes of the field stay free.</summary>
    public void Occupy(Slots slots, Slot leftBottomSlot, Int2 size)
    {
        Free();
        for (var x = 0; x < size.x; x++)
            for (var y = 0; y < size.y; y++)
                if (slots.TryGetSlot(leftBottomSlot.position + new Int2(x, y), out var slot))
                    OccupiedSlots.Add(slot);
        foreach (var slot in OccupiedSlots)
            slot.AttachContent(owner);
    }

    public void Occupy(Slot slot)
    {
        OccupiedSlots.Add(slot);
        slot.AttachContent(owner);
    }

    public void Free()
    {
        while (OccupiedSlots.Count > 0)
            Free(OccupiedSlots[^1]);
        DelayedHits.Clear();
    }

    /// <summary>Where another obstacle lies over the owner, it is taken out from below.</summary>
    public void Free(Slot slot)
    {
        OccupiedSlots.Remove(slot);
        if (!slot.Exists())
            return;
        slot.DetachContent(owner);
        slot.RemoveContentFromNestedBlockers(owner);
    }

    /// <summary>One hit counts once, however many of the slots it reaches.</summary>
    public bool CanReserve(HitInfo hit, Slot slot) =>
        owner is IDestroyable { IsMarkedForDestroy: false } && owner.ContentLife > 0 && owner.IsHitValid(hit, slot) && !DelayedHits.Contains(hit);

    public static int FourSideDistance(Int2 from, Int2 size, Int2 to)
    {
        var nearest = new Int2(Math.Clamp(to.x, from.x, from.x + size.x - 1), Math.Clamp(to.y, from.y, from.y + size.y - 1));
        return nearest.FourSideDistanceTo(to);
    }
}
