/*
 * Turns two mixed rainbow balls into sweeps of the field. Destroying holds the sweeper's lock
 * during the start delay, gives it back, shows the wave effect and sweeps; with the mega pinwheel
 * on, a second sweep follows after a further delay. The two sweeps carry different damage source
 * numbers, so that their hits can be told apart.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Two rainbow balls: a blast over the whole field, or two of them while the mega pinwheel is on.</summary>
public sealed class UskoRainbowBallsMix : ChipExplosionMix
{
    public const int FIRST_WAVE_DAMAGE_SOURCE_ID = 0;
    public const int SECOND_WAVE_DAMAGE_SOURCE_ID = 1;

    [Inject] private FieldSweeper _fieldSweeper = null!;
    [Authored] private float _startDestroyingDelay = 0;
    [Authored] private float _firstStepDelay = 0;
    [Authored] private float _stepDelay = 0;
    [Authored] private IEffect? _explosionWaveEffect = null;
    [Authored] private IEffect? _megaExplosionWavesEffect = null;
    [Authored] private float _megaPinwheelSecondWaveDelay = 0;
    [Authored] private BasePatternBombExploder _exploder = null!;

    private bool IsMegaPinwheelEnabled => SessionInfoModule.CurrentSessionInfo?.rule?.IsMegaPinwheelEnabled == true;

    protected override IEnumerator Destroying()
    {
        _fieldSweeper.Lock(this);
        if (_startDestroyingDelay > 0)
            yield return new WaitSeconds(_startDestroyingDelay);
        // Given back before the first sweep, so the lock covers only the delay and not the sweeps.
        _fieldSweeper.Unlock(this);
        Content.EmitEffectAndPlay(
            IsMegaPinwheelEnabled ? _megaExplosionWavesEffect : _explosionWaveEffect, ExplodedSlot?.Transform, BlowCenterPosition);
        Explode(FIRST_WAVE_DAMAGE_SOURCE_ID);
        if (IsMegaPinwheelEnabled)
        {
            yield return new WaitSeconds(_megaPinwheelSecondWaveDelay);
            Explode(SECOND_WAVE_DAMAGE_SOURCE_ID);
        }
        yield return null;
    }

    /// <summary>The effect shows the balls from now on, as one, where it will blow.</summary>
    protected override void OnCreateDestroyingEffect(IEffect effect)
    {
        // Takes X and Y from the blow centre but keeps the effect's own Z, so its depth does not
        // change. Below, a chip that is not an UskoRainbowBall stays visible.
        effect.Transform.Position = BlowCenterPosition with { Z = effect.Transform.Position.Z };
        (FirstChip as UskoRainbowBall)?.HideView();
        (SecondChip as UskoRainbowBall)?.HideView();
        base.OnCreateDestroyingEffect(effect);
    }

    protected override void OnKill()
    {
        // Needed when the mix is killed during the start delay. After a normal run the lock is
        // already given back, so Unlock has to bear a second call.
        _fieldSweeper.Unlock(this);
        base.OnKill();
    }

    /// <summary>
    /// Both waves use the same exploder, slot and delays; only the damage source number differs.
    /// </summary>
    private void Explode(int damageSourceId) =>
        _fieldSweeper.Sweep(_exploder, ExplodedSlot, _explosionSettings, _firstStepDelay, _stepDelay, damageSourceId);
}
