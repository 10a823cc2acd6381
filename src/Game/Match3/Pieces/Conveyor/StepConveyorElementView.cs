/*
 * Picks random animations for taps, hits and moves of one figure, and slides a bone of it for
 * ConveyorElementView. PlayInnerMoveRoutine works out an offset per frame and hands it to Slide,
 * which shifts the bone and refreshes the skeleton. The object's own transform is not touched by
 * this.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The figure of one layer of a belt's element. One of its bones slides when the element comes or leaves.</summary>
public sealed class StepConveyorElementView : StepSkeletalMultiLayerView
{
    /// <summary>
    /// Turns view units into those of the skeleton: an offset of 0.5 shifts the bone by 50.
    /// </summary>
    private const float PixelsPerUnit = 100;

    [Authored] private string[] _tapAndHitAffectAnimations = [];
    [Authored] private string[] _moveAnimations = [];
    [Authored] private string _moveBoneName = "";

    public override void OnViewLayerHitAffect(Action? onComplete) => PlayRandomTapOrHitAffectAnimation(onComplete);

    public void OnViewLayerTapAffect(Action? onComplete) => PlayRandomTapOrHitAffectAnimation(onComplete);

    public void OnViewMove() => PlayRandom(_moveAnimations, null);

    public void PlayRandomTapOrHitAffectAnimation(Action? onComplete) => PlayRandom(_tapAndHitAffectAnimations, onComplete);

    /// <summary>In units. It holds until the next one, whatever the figure does.</summary>
    public void SetMoveBoneOffset(string bone, Vector3 offset) =>
        AnimationContainer.Animation?.Skeleton.Shift(bone, new Vector2(offset.X, offset.Y) * PixelsPerUnit);

    /// <summary>
    /// Follows scaled game time: 0.15 s into a slide of 0.3 s, the curve is read at 0.5. A duration
    /// of zero skips the loop, so nothing is divided by it and the figure goes straight to
    /// toOffset.
    /// </summary>
    public IEnumerator PlayInnerMoveRoutine(Vector3 fromOffset, Vector3 toOffset, float duration, Curve curve)
    {
        var start = GameTime.Scaled.Now;
        for (var elapsed = 0f; elapsed < duration; elapsed = (float)(GameTime.Scaled.Now - start))
        {
            Slide(Vector3.Lerp(fromOffset, toOffset, curve.At(Math.Clamp(elapsed / duration, 0, 1))));
            yield return null;
        }
        // The loop ends before the full duration is drawn, so the exact end is set here.
        Slide(toOffset);
    }

    private void Slide(Vector3 offset)
    {
        SetMoveBoneOffset(_moveBoneName, offset);
        AnimationContainer.Animation?.Skeleton.Advance(0);
    }

    /// <summary>
    /// With an empty list nothing plays, and onComplete is not called.
    /// </summary>
    private void PlayRandom(string[] animations, Action? onComplete)
    {
        if (animations.Length > 0)
            PlayAnimationByName(animations[Randomness.Looks.Next(animations.Length)], onComplete, isLoop: false);
    }
}
