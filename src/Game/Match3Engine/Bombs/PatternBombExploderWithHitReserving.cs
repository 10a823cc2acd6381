/*
 * Books the hit on each slot of the template during preparation and remembers every booking, so
 * that a kill can withdraw them all.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Reserves its hits before the first of them falls.</summary>
public class PatternBombExploderWithHitReserving : BasePatternBombExploder
{
    /// <summary>What a block of several cells covers is reserved at the block.</summary>
    private readonly List<(Slot Slot, IItemGridSizeBlockerHitsInterceptor? Interceptor, HitInfo Hit)> _delayedHits = [];

    protected override void OnKill()
    {
        // Each entry carries the hit it was booked with, so removal does not depend on the current
        // _resultHit.
        foreach (var (slot, interceptor, hit) in _delayedHits)
        {
            if (interceptor is null)
                slot.OrNone()?.RemoveDelayedHit(hit);
            else
                interceptor.OrNone()?.RemoveDelayedHit(hit);
        }
        _delayedHits.Clear();
        base.OnKill();
    }

    protected override void PrepareSlotsForDamage()
    {
        base.PrepareSlotsForDamage();
        // Positions without a slot are skipped.
        foreach (var position in _templatePoints)
            if (_slots.TryGetSlot(position, out var slot))
                TryReserveHits(slot);
    }

    protected virtual void TryReserveHits(Slot slot) => ReserveHit(slot);

    protected void ReserveHit(Slot slot)
    {
        slot.TryReserveDelayHit(_resultHit);
        // The interceptor is stored as it is now, so the later removal goes to the same holder.
        _delayedHits.Add((slot, slot.ItemGridSizeBlockerHitsInterceptor, _resultHit));
    }
}
