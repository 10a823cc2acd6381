/*
 * Plays the timelines of a charging rainbow ball: one at launch, one for each of two activations
 * and one at the finish. They share one director, and a clip that is not authored is skipped,
 * leaving the director as it was. Nothing here moves from one stage to the next; the caller does
 * that. Launch also emits a start effect, which is kept so that it can be killed together with
 * this one.
 */
using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What a rainbow ball shows while it charges its targets. It lasts until the exploder ends it.</summary>
public sealed class UskoRainbowBallActivationEffect : NodeBombActivationEffect
{
    [Authored] private Timeline? _startClip = null;
    [Authored] private Timeline? _firstActivationClip = null;
    [Authored] private Timeline? _secondActivationClip = null;
    [Authored] private Timeline? _finishClip = null;
    [Authored] private IEffect? _explodeEffect = null;
    [Authored] private Transform? _activationEffectContainer = null;
    [Authored] private IEffect? _firstActivationStartEffectTemplate = null;
    [Authored] private IEffect? _firstActivationMegaStartEffectTemplate = null;
    private IEffect? _firstActivationStartEffect;

    public override bool IsComplete() => false;

    public override void Launch()
    {
        base.Launch();
        Play(_startClip);
        // Without a session or a rule the comparison with true fails, and the usual template is
        // taken.
        var template = SessionInfoModule.CurrentSessionInfo?.rule?.IsMegaPinwheelEnabled == true
            ? _firstActivationMegaStartEffectTemplate
            : _firstActivationStartEffectTemplate;
        _firstActivationStartEffect = Content.EmitEffectAndPlay(template, _activationEffectContainer ?? Transform);
        // Emitting may return null. Otherwise the local scale is set to one, so the effect takes
        // its size from its container.
        if (_firstActivationStartEffect is not null)
            _firstActivationStartEffect.Transform.LocalScale = Vector3.One;
    }

    public override void PlayFirstActivation() => Play(_firstActivationClip);

    public override void PlaySecondActivation() => Play(_secondActivationClip);

    public override void PlayFinish()
    {
        Play(_finishClip);
        // Hung on the parent and not on this transform, so the explosion does not depend on this
        // effect staying alive.
        Content.EmitEffectAndPlay(_explodeEffect, Transform.Parent, Transform.Position);
    }

    protected override void OnKill()
    {
        base.OnKill();
        _firstActivationStartEffect.OrNone()?.Kill();
        // Forgotten after the kill, so a later kill without a new launch does not touch the old
        // effect.
        _firstActivationStartEffect = null;
    }

    private void Play(Timeline? clip)
    {
        if (clip is not null)
            PlayableDirector.Play(clip);
    }
}
