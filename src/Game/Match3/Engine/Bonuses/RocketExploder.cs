/*
 * Lets the rocket effect, when it overrides hits, decide when each slot is struck.
 * EmitAndPrepareDestroyEffect attaches to such an effect, whose slot events then lead to
 * HitReachedSlot and whose ending events kill the exploder; OnKill detaches. With any other effect
 * the collider stays null and the stepped blows remain in charge.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Hits the slots as its rockets reach them.</summary>
public class RocketExploder : PatternBombExploderWithHitReserving, IRocketExploder
{
    /// <summary>None if the rockets are only to be seen.</summary>
    private BaseRocketsExplodeEffect? _rocketCollider;

    protected override bool IsHitsSlotsBySteppedBlows => _rocketCollider is null;

    public override void Initialize()
    {
        base.Initialize();
        _rocketCollider = null;
    }

    protected override void OnKill()
    {
        base.OnKill();
        if (_rocketCollider is null)
            return;
        // Undoes the four subscriptions made on emission, so this effect can't kill or strike
        // through the exploder once it has ended.
        _rocketCollider.OnComplete -= Kill;
        _rocketCollider.OnAllRocketPartsLeftField -= Kill;
        _rocketCollider.OnKillingStarted -= Kill;
        _rocketCollider.OnEffectHitSlot -= OnEffectHitSlot;
        _rocketCollider = null;
    }

    protected override IEffect? EmitAndPrepareDestroyEffect(bool needInvokeDestroyingEvents)
    {
        var effect = base.EmitAndPrepareDestroyEffect(needInvokeDestroyingEvents);
        if (effect is not BaseRocketsExplodeEffect { IsOverrideActionHit: true } rockets)
            return effect;
        _rocketCollider = rockets;
        rockets.OnComplete += Kill;
        rockets.OnAllRocketPartsLeftField += Kill;
        rockets.OnKillingStarted += Kill;
        rockets.OnEffectHitSlot += OnEffectHitSlot;
        return rockets;
    }

    protected virtual void HitReachedSlot(Slot slot) => TryHitSlotWithSlotHitEffect(slot);

    private void OnEffectHitSlot(Slot hitSlot, RocketPart rocket)
    {
        // The exploder's own slot is struck only if SelfDamage is set; slots off the board and
        // imaginary ones are passed over, without an impulse.
        if (!_slots.HasSlot(hitSlot.position) || hitSlot.IsImaginary || hitSlot == ExplodedSlot && !_explosionSettings.SelfDamage)
            return;
        AddImpulsesAround(hitSlot.position);
        HitReachedSlot(hitSlot);
    }
}
