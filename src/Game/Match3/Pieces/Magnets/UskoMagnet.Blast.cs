/*
 * Lets two magnets that have met blow up the field. Meet marks and announces both, holds the field
 * and starts Explode on this magnet, which runs for the pair: it waits until both rest in one
 * slot, replaces them with the mix effect, sweeps the field once or, with the mega pinwheel,
 * twice, and then kills both.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What happens when both magnets have met.</summary>
public sealed partial class UskoMagnet
{
    private const int FIRST_WAVE_DAMAGE_SOURCE_ID = 0;
    private const int SECOND_WAVE_DAMAGE_SOURCE_ID = 1;

    [Inject] private FieldSweeper _fieldSweeper = null!;
    [Authored] private ExplosionSettings _explosionSettings = new();
    [Authored] private BasePatternBombExploder _fieldExploder = null!;
    [Authored] private MagnetsMixEffect _magnetsMixEffect = null!;
    [Authored] private IEffect? _explosionWaveEffect = null;
    [Authored] private IEffect? _megaExplosionWavesEffect = null;
    [Authored] private float _startDestroyingDelay = 0;
    [Authored] private float _firstStepDelay = 0;
    [Authored] private float _stepDelay = 0;
    [Authored] private float _secondWaveDeleay = 0.55f;
    private bool _isFieldExplosionStarted;
    /// <summary>
    /// Holds not yet matched by a ReleaseField; both methods change it together with the locker on
    /// the rule.
    /// </summary>
    private int _fieldLocks;

    /// <summary>They count while they still come together, and fly off from where they meet.</summary>
    public override Vector3 CollectionPosition => ParentSlot?.Transform.Position ?? base.CollectionPosition;

    private bool IsMegaPinwheelEnabled => SessionInfoModule.CurrentSessionInfo?.rule?.IsMegaPinwheelEnabled == true;

    private void Meet(UskoMagnet other)
    {
        // Set on both, although only this magnet runs the routine.
        _isFieldExplosionStarted = other._isFieldExplosionStarted = true;
        Match3SceneSubmodule.InvokeSlotContentDestroyedEffectStarted(this, HitInfo.Empty);
        Match3SceneSubmodule.InvokeSlotContentDestroyedEffectStarted(other, HitInfo.Empty);
        HoldField();
        StartRoutine(Explode(other));
    }

    private IEnumerator Explode(UskoMagnet other)
    {
        // Meet may come while they are still on their way, but the effect and the blast need one
        // common slot.
        while (_isMoving || other._isMoving || other.ParentSlot != ParentSlot)
            yield return null;
        foreach (var magnet in (UskoMagnet[])[this, other])
        {
            magnet.HideView();
            magnet._idleEffectsContainer.SetActive(false, "the magnets have met");
        }
        var slot = ParentSlot!;
        // Half way between the two, which may share a slot without lying on the same point.
        var effect = Content.EmitEffect(_magnetsMixEffect, slot.Transform, Vector3.Lerp(Transform.Position, other.Transform.Position, 0.5f));
        effect.SetMagnetsSprite(View.GetCurrentColorSprite, IsMegaPinwheelEnabled);
        effect.Play();
        yield return new WaitSeconds(_startDestroyingDelay);
        if ((IsMegaPinwheelEnabled ? _megaExplosionWavesEffect : _explosionWaveEffect) is { } wave)
            Content.EmitEffectAndPlay(wave, slot.Transform);
        ExplodeWithExploder(slot, FIRST_WAVE_DAMAGE_SOURCE_ID);
        if (IsMegaPinwheelEnabled)
        {
            // Counted from the start of the first sweep, which is not waited for, so the two may
            // overlap.
            yield return new WaitSeconds(_secondWaveDeleay);
            ExplodeWithExploder(slot, SECOND_WAVE_DAMAGE_SOURCE_ID);
        }
        // This magnet goes last, because the running routine is its own.
        other.Kill();
        Kill();
    }

    private void ExplodeWithExploder(Slot slot, int damageSourceId) =>
        _fieldSweeper.Sweep(_fieldExploder, slot, _explosionSettings, _firstStepDelay, _stepDelay, damageSourceId);

    /// <summary>Chips stay where they are while the magnets move.</summary>
    private void HoldField()
    {
        _fieldLocks++;
        // Without a current session or rule nothing is locked, yet the count still goes up.
        SessionInfoModule.CurrentSessionInfo?.rule?.AddGravityLocker(this);
    }

    private void ReleaseField()
    {
        _fieldLocks--;
        SessionInfoModule.CurrentSessionInfo?.rule?.RemoveGravityLocker(this);
    }
}
