/*
 * Plays the looks of one belt element by handing requests to the figure of its current layer.
 * During a step, UskoConveyor sends most elements through PlayMoveTween, which moves the whole
 * object. One that enters at the start or leaves at the end gets PlayInnerMove instead, which
 * keeps the object in place and slides a bone of the figure under a mask.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shows an element of a belt, wherever that carries it.</summary>
public sealed class ConveyorElementView : GenericSlotContentSkeletalMultilayerView<StepConveyorElementView>
{
    [Authored] private ITweenSequenceData _moveTween = null!;
    [Authored] private Curve _moveCurve = Curve.EaseInOut;

    public void PlayMoveTween(Vector3 toPosition, float duration)
    {
        // Target and duration go into the tween's data first, because the sequence is built from
        // it.
        if (_moveTween.GetValueObject<TweenSwapValueObject>() is { } way)
            (way.Duration, way.To) = (new Duration(duration), toPosition);
        _moveTween.CreateTweenSequence(Transform).Play(0);
    }

    public void OnViewMove()
    {
        if (!IsPlayedDestroyAnimation && TryGetLayerView(Layer, out var view))
            view.OnViewMove();
    }

    /// <summary>Slides the element off its cell, or onto it from behind. It is seen only inside the mask.</summary>
    public void PlayInnerMove(Side direction, bool isMovingOut, float duration, DrawMask mask)
    {
        if (!TryGetLayerView(Layer, out var view))
            return;
        // One slot in view units: with a slot size of 2 and a direction of (1, 0), the figure
        // comes in from x = -2 to 0, or leaves from 0 to x = 2.
        var way = ConvertSlotPositionToViewPosition(SideUtils.ToInt2(direction));
        StartRoutine(SlideBehind(mask, isMovingOut
            ? view.PlayInnerMoveRoutine(Vector3.Zero, way, duration, _moveCurve)
            : view.PlayInnerMoveRoutine(-way, Vector3.Zero, duration, _moveCurve)));
    }

    /// <summary>Another element of the belt was pressed.</summary>
    public void OnViewClickAffect()
    {
        if (IsPlayedDestroyAnimation || !TryGetLayerView(Layer, out var view))
            return;
        view.OnViewLayerTapAffect(null);
        if (view.EffectHitAffectTemplate is { } effect)
            Content.EmitEffectAndPlay(effect, EmittingEffectsExceptDestroyingParentTransform);
    }

    public Vector3 ConvertSlotPositionToViewPosition(Int2 slotPosition) => new Vector3(slotPosition.x, slotPosition.y, 0) * M3Settings.SlotSize;

    private IEnumerator SlideBehind(DrawMask mask, IEnumerator slide)
    {
        // Both loops use this one list, so the renderers that got the mask are the ones that lose
        // it after the slide.
        var pictures = SceneObject.GetComponentsInChildren<Renderer>(includeInactive: true);
        pictures.ForEach(picture => picture.Mask = mask);
        yield return slide;
        pictures.ForEach(picture => picture.Mask = null);
    }
}
