/*
 * Reserves the mix's hit on the slots of the pattern before the rounds begin, except on the
 * exploded slot, which has been hit by then; OnKill releases the reservations before the base
 * clean-up.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets the field know from the start what the explosion will destroy.</summary>
public sealed class UskoExplosionMixWithPatternWithHitReserving : UskoExplosionMixWithPattern
{
    private readonly ReservedHits _reservations = new();

    protected override void PrepareSlotsForDamage()
    {
        base.PrepareSlotsForDamage();
        foreach (var point in _templatePoints)
            if (_slots[point].OrNone() is { } slot && slot != ExplodedSlot)
                _reservations.Reserve(slot, _hit);
    }

    protected override void OnKill()
    {
        _reservations.Release();
        base.OnKill();
    }
}
