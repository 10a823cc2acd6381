/*
 * Hits a slot once for each life its layers have, instead of just once. TryReserveHits counts and
 * reserves the hits and keeps the count by slot. HitReachedSlot later takes the count out and
 * tries as many hits, so both sides agree even if the slot has changed in between.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Goes through all layers of each slot, down to the floor.</summary>
public sealed class BlasterExploder : RocketExploder, IBlaster
{
    [Inject] private HitsToFloorContentConductorsDeterminer _hitsToFloorContentConductorsDeterminer = null!;
    private readonly Dictionary<Slot, int> _reservedHitsBySlots = [];

    protected override void OnKill()
    {
        _reservedHitsBySlots.Clear();
        base.OnKill();
    }

    protected override void TryReserveHits(Slot slot)
    {
        // A slot with nothing left to destroy still gets one hit.
        var count = Math.Max(1, GetNeedToReserveHitsCountForSlot(slot));
        for (var i = 0; i < count; i++)
        {
            _resultHit.DamageSourceId = i;
            ReserveHit(slot);
        }
        _reservedHitsBySlots[slot] = count;
    }

    protected override void HitReachedSlot(Slot slot)
    {
        // A slot without a reservation gives a count of 0 and is not hit.
        _reservedHitsBySlots.Remove(slot, out var count);
        for (var i = 0; i < count; i++)
        {
            // The same numbers from 0 as at reservation, so that each hit matches its reserved
            // one.
            _resultHit.DamageSourceId = i;
            TryHitSlotWithSlotHitEffect(slot);
        }
    }

    /// <summary>As many as it takes from the top to the first content that no hit destroys.</summary>
    private int GetNeedToReserveHitsCountForSlot(Slot slot)
    {
        // With lives of 1 over the block, 2 in the block, 1 in the chip and 2 in the floor, the
        // answer is 6. If no hit destroys the block, it is 1 + 2 = 3.
        var lives = slot.OverBlockLife;
        if (lives > 0 && slot.OverBlockContent is { IsIndestructibleByHits: true })
            return lives;
        lives += slot.BlockLife;
        if (slot.BlockLife > 0 && slot.Block is { IsIndestructibleByHits: true })
            return lives;
        lives += slot.ChipLife;
        var isChipInTheWay = slot.ChipLife > 0 && slot.Chip is { IsIndestructibleByHits: true } chip
            && !_hitsToFloorContentConductorsDeterminer.IsContentHitsToFloorConductor(chip);
        return isChipInTheWay ? lives : lives + slot.FloorLife;
    }
}
