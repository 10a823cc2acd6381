/*
 * Explodes a mix over a pattern of slots from the centre outwards. Destroying locks falling at the
 * two mixed slots, hits the exploded one, announces the blow waves, sorts the pattern into rounds
 * of equal distance and hits them one after another with a single shared hit. Swapping stays off
 * in the rounds until EndBlast. The clean-up runs at the end of Destroying and again in OnKill, so
 * it must bear being repeated. Subclasses can extend PrepareSlotsForDamage, which runs when the
 * hit exists but no round has been hit.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowWaves;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Blows a pattern around the exploded slot, ring by ring.</summary>
public class UskoExplosionMixWithPattern : ExplosionMixWithPattern
{
    [Authored] private float _blowDelay = 0;
    [Authored] private float _firstStepDelay = 0;
    [Authored] private float _stepDelay = 0;
    [Authored] private IEffect? _chipDestroyingEffect = null;
    [Authored] private BlowWaveData[] _blowWavesSettings = [];
    [Inject] private ExplosionImpulseDistributor _explosionImpulseDistributor = null!;
    /// <summary>
    /// Waves that were started and not yet stopped.
    /// </summary>
    private readonly List<BlowWave> _blowWaves = [];
    /// <summary>
    /// Positions that accepted their hit, gathered round by round for the report that closes
    /// HitRounds.
    /// </summary>
    private readonly List<Int2> _damagedPositions = [];

    /// <summary>All positions of the pattern.</summary>
    protected readonly List<Int2> _templatePoints = [];

    /// <summary>The same, by their distance from the centre.</summary>
    private List<List<Int2>> _rounds = [];

    protected float BlowDelay => _blowDelay;

    public override void Initialize()
    {
        base.Initialize();
        _blowWaves.Clear();
        _damagedPositions.Clear();
        _templatePoints.Clear();
        _rounds = [];
    }

    protected override IEnumerator Destroying()
    {
        LockFalling();
        // A wait of no length costs a frame, in which neither the bonuses nor their blast would be seen.
        if (_blowDelay > 0)
            yield return new WaitSeconds(_blowDelay);
        _targets.Clear();
        // Must be set before PrepareSlotsForDamage, where a subclass may reserve slots for this
        // very hit.
        _hit = CreateHit();
        ExplodedSlot?.TryHit(_hit);
        StartBlowWaves();
        PrepareSlotsForDamage();
        EmitMixEffect();
        yield return HitRounds();
        UnlockFalling();
        EndBlast();
    }

    protected override void OnCreateDestroyingEffect(IEffect effect)
    {
        effect.Delay = _blowDelay;
        effect.SceneObject.SetActive(false, "the effect waits for its delay");
    }

    protected override void OnKill()
    {
        // Whatever ended the mix early, its slots go on.
        UnlockFalling();
        EndBlast();
        base.OnKill();
    }

    protected virtual void PrepareSlotsForDamage()
    {
        // After this error the rounds stay empty, so HitRounds hits nothing and Destroying still
        // reaches its unlocking.
        if (ExplodedSlot is null || SessionInfoModule.CurrentSessionInfo is null)
        {
            Log.Error($"{SceneObject.Name} has nowhere to explode");
            return;
        }
        _templatePoints.AddRange(_blowPattern.GetPoints(_slots, ExplodedSlot.position));
        BuildRounds();
    }

    /// <summary>Nobody swaps in the blown area until the end.</summary>
    protected void BuildRounds()
    {
        var center = ExplodedSlot!.position;
        // Points at an equal distance go off together: around the centre (4, 4), the points (5, 4)
        // and (4, 3) have key 1, (5, 5) has key 2 and (6, 4) has key 4. The keys serve only for
        // grouping and order, so no square root is needed.
        _rounds = [.. _templatePoints.GroupBy(point => SquaredDistance(point, center)).OrderBy(round => round.Key).Select(round => round.ToList())];
        // EndBlast enables swaps by walking these same lists, so the rounds must not be replaced
        // or changed in between.
        foreach (var round in _rounds)
            round.ForEach(_slots.DisableSwap);
    }

    /// <summary>
    /// Outside a session the match date falls back to 0.
    /// </summary>
    protected HitInfo CreateHit() => new(
        SessionInfoModule.CurrentSessionInfo?.rule?.MatchDate ?? 0, _explosionSettings.ExplosionHitReason, ExplodedSlot,
        ignoreLastMatchDate: true, exploder: this);

    protected void StartBlowWaves()
    {
        if (ExplodedSlot is null)
        {
            Log.Error("#PlayStartBlowWave# _explodedSlot == null");
            return;
        }
        foreach (var settings in _blowWavesSettings)
        {
            // The offset is counted in cells: with the exploded slot at (4, 4), an offset of (1,
            // 0) starts the wave at (5, 4).
            var wave = new BlowWave(ExplodedSlot, ExplodedSlot.position + settings.Offset, SideUtils.ToInt2(settings.Side));
            _blowWaves.Add(wave);
            Match3SceneSubmodule.InvokeStartBlowWave(wave);
        }
    }

    protected IEffect? EmitMixEffect()
    {
        if (mixEffect is null)
            return null;
        var effect = Content.EmitEffect(mixEffect, ExplodedSlot?.Transform, BlowCenterPosition);
        OnCreateDestroyingEffect(effect);
        effect.Play();
        return effect;
    }

    protected void LockFalling()
    {
        ExplodedSlot?.AddFallingInSlotLocker(this);
        SecondSlot?.AddFallingInSlotLocker(this);
    }

    protected void UnlockFalling()
    {
        SecondSlot?.RemoveFallingInSlotLocker(this);
        ExplodedSlot?.RemoveFallingInSlotLocker(this);
    }

    protected void EndBlast()
    {
        // Both lists are emptied after use, so the second call from OnKill neither stops a wave
        // twice nor enables a swap twice.
        foreach (var wave in _blowWaves)
            Match3SceneSubmodule.InvokeStopBlowWave(wave);
        _blowWaves.Clear();
        foreach (var round in _rounds)
            round.ForEach(_slots.EnableSwap);
        _rounds = [];
    }

    /// <summary>False where there is no slot, or its hit was refused.</summary>
    protected bool TryHitSlot(Slot? slot, HitInfo hit, List<Int2> round)
    {
        if (slot.OrNone() is not { IsImaginary: false } target)
            return false;
        // The impulse goes out before the hit, so nearby chips are pushed even when the target
        // refuses it.
        _explosionImpulseDistributor.AddImpulseToNearChipsByExplosionSettings(target.position, _explosionSettings, round);
        return target.HitAndShowScoreEffect(hit, _chipDestroyingEffect);
    }

    private static int SquaredDistance(Int2 a, Int2 b) => (a.x - b.x) * (a.x - b.x) + (a.y - b.y) * (a.y - b.y);

    /// <summary>The centre, which is the first round, was hit before.</summary>
    private IEnumerator HitRounds()
    {
        if (_firstStepDelay > 0)
            yield return new WaitSeconds(_firstStepDelay);
        for (var i = 1; i < _rounds.Count; i++)
        {
            HitRound(_rounds[i]);
            // The wait follows the last round too. With a first delay of 0.2, a step of 0.1 and
            // three rounds counting the centre, hits come at about 0.2 and 0.3, and the report at
            // 0.4.
            if (_stepDelay > 0)
                yield return new WaitSeconds(_stepDelay);
        }
        if (ExplodedSlot.OrNone() is { } center)
            Match3SceneSubmodule.InvokeBombCollectedExplodeInfo(center, _slots.CollectDestroyChipsInfo(_damagedPositions, center));
    }

    private void HitRound(List<Int2> round)
    {
        for (var i = round.Count - 1; i >= 0; i--)
        {
            if (!TryHitSlot(_slots[round[i]], _hit, round))
                continue;
            // An accepted hit means that TryHitSlot found a slot at this position, so it can't be
            // null here.
            Match3SceneSubmodule.InvokeSlotAfterHit(_slots[round[i]]!, _hit);
            _damagedPositions.Add(round[i]);
        }
    }
}

/// <summary>A blow wave: where it starts, seen from the exploded slot, and where it goes.</summary>
public record struct BlowWaveData(Int2 Offset, Side Side);
