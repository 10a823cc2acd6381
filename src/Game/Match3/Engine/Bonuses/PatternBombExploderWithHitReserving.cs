/*
 * Reserves the exploder's hit on every slot of its template while damage is prepared, and gives
 * all reservations back when it is killed. Subclasses change what is reserved by overriding
 * TryReserveHits.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Reserves its hits before the first of them falls.</summary>
public class PatternBombExploderWithHitReserving : BasePatternBombExploder
{
    private readonly ReservedHits _reservedHits = new();

    protected override void OnKill()
    {
        _reservedHits.Release();
        base.OnKill();
    }

    protected override void PrepareSlotsForDamage()
    {
        base.PrepareSlotsForDamage();
        // Template points that have no slot are skipped.
        foreach (var position in _templatePoints)
            if (_slots.TryGetSlot(position, out var slot))
                TryReserveHits(slot);
    }

    protected virtual void TryReserveHits(Slot slot) => ReserveHit(slot);

    protected void ReserveHit(Slot slot) => _reservedHits.Reserve(slot, _resultHit);
}
