/*
 * Lets flying rockets deal the damage of a mix. Destroying waits for the blow delay and emits the
 * effect; the hook for its creation builds the hit, reserves the slots of each rocket's pattern
 * and subscribes to the effect. From then on the effect reports slots as rockets reach them, and
 * each is hit at that moment. The effect's end events, a missing effect and OnKill all lead to
 * Finish, which cleans up and lets the mix be killed.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Sends rockets from the exploded slot, which hit what they pass. The mix ends when all of them are gone.</summary>
public sealed class RocketsExplosionMixWithPattern : UskoExplosionMixWithPattern, IRocketExploder
{
    /// <summary>
    /// Filled in PrepareSlotsForDamage and held until Finish.
    /// </summary>
    private readonly ReservedHits _reservations = new();

    [Authored] private float _fallingSlotBlockingDuration = 0.2f;

    /// <summary>By the number of the rocket.</summary>
    [Authored] private BlowPattern[] _blowPatternForRocketParts = [];

    private BaseRocketsExplodeEffect? _rocketEffect;
    private bool _isKillConditionMet;

    protected override bool KillCondition => _isKillConditionMet;

    public override void Initialize()
    {
        base.Initialize();
        // Finish leaves this true, so without the reset a mix used again would meet its kill
        // condition at once.
        _isKillConditionMet = false;
    }

    protected override IEnumerator Destroying()
    {
        StartBlowWaves();
        if (BlowDelay > 0)
            yield return new WaitSeconds(BlowDelay);
        // Has to run OnCreateDestroyingEffect before it returns, as _rocketEffect is read right
        // after it.
        EmitMixEffect();
        if (_rocketEffect is null)
        {
            // Nobody would ever report that the rockets are gone.
            Log.Error("RocketsExplosionMixWithPattern: Rocket effect is null");
            Finish();
        }
        // Falling was locked in OnCreateDestroyingEffect. This part runs even after Finish above,
        // so the unlock still follows.
        yield return new WaitSeconds(_fallingSlotBlockingDuration);
        UnlockFalling();
    }

    protected override void OnCreateDestroyingEffect(IEffect effect)
    {
        base.OnCreateDestroyingEffect(effect);
        // Must come before PrepareSlotsForDamage, which copies this hit into each reservation.
        _hit = CreateHit();
        LockFalling();
        PrepareSlotsForDamage();
        ExplodedSlot?.TryHit(_hit);
        _targets.Clear();
        // An effect that does not override the hits is not kept, so Destroying finds null and
        // finishes the mix.
        if (effect is not BaseRocketsExplodeEffect { IsOverrideActionHit: true } rockets)
            return;
        _rocketEffect = rockets;
        rockets.OnComplete += Finish;
        rockets.OnKillingStarted += Finish;
        rockets.OnAllRocketPartsLeftField += Finish;
        rockets.OnEffectHitSlot += OnEffectHitSlot;
    }

    protected override void PrepareSlotsForDamage()
    {
        if (ExplodedSlot is null || SessionInfoModule.CurrentSessionInfo is null)
        {
            Log.Error($"{SceneObject.Name} has nowhere to explode");
            return;
        }
        for (var i = 0; i < _blowPatternForRocketParts.Length; i++)
        {
            // The index doubles as the damage source number. A slot reserved through pattern 2
            // carries 2, the same number that the rocket with RocketNumber 2 brings when it hits.
            // Points without a slot are passed over.
            var points = _blowPatternForRocketParts[i].GetPoints(_slots, ExplodedSlot.position);
            _templatePoints.AddRange(points);
            foreach (var point in points.ToArray())
                if (_slots[point].OrNone() is { } slot)
                    _reservations.Reserve(slot, _hit with { DamageSourceId = i });
        }
        BuildRounds();
    }

    protected override void OnKill()
    {
        Finish();
        base.OnKill();
    }

    private void OnEffectHitSlot(Slot slot, RocketPart rocket)
    {
        // The exploded slot already had its hit when the effect was created, and is hit again by a
        // rocket only if SelfDamage is set.
        if (slot.IsImaginary || (slot == ExplodedSlot && !_explosionSettings.SelfDamage))
            return;
        _targets.Add(slot.position);
        TryHitSlot(slot, _hit with { DamageSourceId = rocket.RocketNumber }, _targets);
    }

    /// <summary>
    /// Can run more than once, since several events and OnKill lead here. After the first run
    /// _rocketEffect is null and the unsubscribing is skipped, but the releases below are repeated
    /// and have to bear that.
    /// </summary>
    private void Finish()
    {
        if (_rocketEffect is { } rockets)
        {
            rockets.OnComplete -= Finish;
            rockets.OnKillingStarted -= Finish;
            rockets.OnAllRocketPartsLeftField -= Finish;
            rockets.OnEffectHitSlot -= OnEffectHitSlot;
        }
        _rocketEffect = null;
        _reservations.Release();
        EndBlast();
        _isKillConditionMet = true;
    }
}
