/*
 * Animates the eater at the end of a line. Both pulling methods go through PlayPulling, which
 * tweens a separate target instead of the piece and emits an effect. After an ordinary pull the
 * owner moves the piece by a slot and calls ResetTweenTargetTransformLocalPosition, or the tween's
 * offset would be added to the new place.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Sits on the tail of a line and eats its way towards the head.</summary>
public sealed class UskoColumnMandible : UskoColumnPieceView
{
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private Content _content = null!;

    /// <summary>Moves by one slot to the left, as the piece is drawn.</summary>
    [Authored] private ITweenSequenceData? _pullingLeftTween = null;

    [Authored] private ITweenSequenceData? _lastPullingLeftTween = null;
    [Authored] private SceneObject _pullingTweenTargetTransform = null!;
    [Authored] private IEffect? _pullingEffect = null;

    public void PlayPullingTween(float duration) => PlayPulling(_pullingLeftTween, duration);

    public void PlayLastPullingTween(float duration) => PlayPulling(_lastPullingLeftTween, duration);

    public void ResetTweenTargetTransformLocalPosition() => _pullingTweenTargetTransform.Transform.LocalPosition = Vector3.Zero;

    private void PlayPulling(ITweenSequenceData? tween, float duration)
    {
        tween?.PlayFor(duration, _pullingTweenTargetTransform.Transform);
        // The shadow's place is preferred, and the piece's own serves where no shadow is authored.
        var place = PieceShadowTransform ?? Transform;
        if (_content.EmitEffectAndPlay(_pullingEffect, _match3Field.SceneFolder, place.Position) is { } effect)
            effect.Transform.Rotation = Transform.Rotation;
    }
}
