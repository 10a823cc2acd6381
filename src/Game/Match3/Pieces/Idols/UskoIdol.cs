/*
 * Puts one layered obstacle on a rectangle of slots. The SlotsCover made in the constructor holds
 * the occupied slots, the delayed hits and the current hit, and the members here hand their work
 * to it. Setting ParentSlot is what moves the cover across the field.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A large obstacle on a rectangle of slots.</summary>
public sealed class UskoIdol : UskoBaseLayeredSkeletalBlock, IItemGridSizeBlockerHitsInterceptor
{
    private readonly SlotsCover _cover;
    [Inject] private Slots _slots = null!;
    [Authored] private int _width = 1;
    [Authored] private int _height = 1;

    public UskoIdol() => _cover = new SlotsCover(this);

    /// <summary>The slot at the lower left.</summary>
    public override Slot? ParentSlot
    {
        get => base.ParentSlot;
        // The old slots are freed before the parent changes, and new ones are occupied only for a
        // parent that isn't null, so clearing the parent only frees.
        set
        {
            _cover.Free();
            base.ParentSlot = value;
            if (value is not null)
                _cover.Occupy(_slots, value, Size);
        }
    }

    public override bool CanItContainChip => false;

    public int SizeX => _width;

    public int SizeY => _height;

    public List<Slot> OccupiedSlots => _cover.OccupiedSlots;

    public HashSet<HitInfo> DelayedHits => _cover.DelayedHits;

    HitInfo IItemGridSizeBlockerHitsInterceptor.CurrentHit
    {
        get => _cover.HitOfSlots;
        set => _cover.HitOfSlots = value;
    }

    protected override bool IsRepeatedHitsValid => false;

    private Int2 Size => new(_width, _height);

    public bool CanReserveDelayHit(HitInfo hit, Slot hitTargetSlot) => _cover.CanReserve(hit, hitTargetSlot);

    /// <summary>
    /// Needs a parent slot, which is read without a check.
    /// </summary>
    public override int FourSideDistanceTo(Int2 position) => SlotsCover.FourSideDistance(ParentSlot!.position, Size, position);
}
