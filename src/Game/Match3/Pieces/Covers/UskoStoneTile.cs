/*
 * A floor modifier that accepts only hits from strong sources.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A floor too hard for matches.</summary>
public sealed class UskoStoneTile : Match3Modifier
{
    private const HitReason StrongReasons =
        HitReason.BombExplosion | HitReason.BoosterDamage | HitReason.BombDirectionExplosion | HitReason.BombFieldExplosion | HitReason.SunArtifact;

    /// <summary>
    /// Reasons are flags: one strong flag among others is enough, but the base check must agree
    /// too.
    /// </summary>
    public override bool IsHitValid(HitInfo hit, Slot slot) => (hit.Reason & StrongReasons) != 0 && base.IsHitValid(hit, slot);
}
