/*
 * Specialises the rocket exploder at three points: reserving hits, the moment the flying effect
 * reaches a slot, and the end of the explosion. The flight itself is inherited from
 * RocketExploder.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Goes through all layers of each slot, down to the floor.</summary>
public sealed class BlasterExploder : RocketExploder, IBlaster
{
    [Inject] private HitsToFloorContentConductorsDeterminer _hitsToFloorContentConductorsDeterminer = null!;

    protected override void OnKill() => throw new NotImplementedException();

    protected override void TryReserveHitsForTemplate() => throw new NotImplementedException();

    protected override void OnEffectHitSlot(Slot hitSlot, RocketPart rocket) => throw new NotImplementedException();
}
