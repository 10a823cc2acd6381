/*
 * Stands one obstacle on a rectangle of slots and leaves the slot bookkeeping to a SlotsCover,
 * whose lists it exposes as its own. Both setups fix the size and occupy the slots before the base
 * setup runs, so the base already finds the block in place. Hit reservations and distances are
 * answered from the same cover and size, and a kill frees the slots once the base has finished.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>An obstacle on as many slots as the level file says.</summary>
public class UskoMulticellularBlock : DestroyableMatch3Block, IItemGridSizeBlockerHitsInterceptor
{
    private readonly SlotsCover _cover;
    [Inject] private Slots _slots = null!;

    public UskoMulticellularBlock() => _cover = new SlotsCover(this);

    public int SizeX { get; private set; } = 1;

    public int SizeY { get; private set; } = 1;

    public List<Slot> OccupiedSlots => _cover.OccupiedSlots;

    public HashSet<HitInfo> DelayedHits => _cover.DelayedHits;

    HitInfo IItemGridSizeBlockerHitsInterceptor.CurrentHit
    {
        get => _cover.HitOfSlots;
        set => _cover.HitOfSlots = value;
    }

    public override Vector3 DestroyingEffectPosition => GetSlotsCenterPosition();

    protected override bool IsRepeatedHitsValid => false;

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        SizeX = info.TryGetParameter(LevelItemAttributes.SIZE_X, out var width) ? width.Int : 1;
        SizeY = info.TryGetParameter(LevelItemAttributes.SIZE_Y, out var height) ? height.Int : 1;
        // The given slot is the left bottom corner: at (2, 3) with size 2 by 2 the block takes (2,
        // 3), (2, 4), (3, 3) and (3, 4), less the holes.
        _cover.Occupy(_slots, slot, new Int2(SizeX, SizeY));
        base.OnSetupByContentInfo(slot, info);
    }

    public override void OnSetup(Slot slot)
    {
        SizeX = SizeY = 1;
        _cover.Occupy(_slots, slot, Int2.One);
        base.OnSetup(slot);
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.SIZE_X].Int = SizeX;
        data[LevelItemAttributes.SIZE_Y].Int = SizeY;
        return data;
    }

    public bool CanReserveDelayHit(HitInfo hit, Slot hitTargetSlot) => _cover.CanReserve(hit, hitTargetSlot);

    /// <summary>
    /// Counts from the nearest cell of the rectangle: for a 2 by 2 block at (2, 3), position (6, 3)
    /// is clamped to (3, 3) and measured from there. Needs a parent slot.
    /// </summary>
    public override int FourSideDistanceTo(Int2 position) =>
        SlotsCover.FourSideDistance(ParentSlot!.position, new Int2(SizeX, SizeY), position);

    protected override void OnKill()
    {
        base.OnKill();
        _cover.Free();
    }
}
