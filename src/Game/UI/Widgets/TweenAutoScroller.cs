/*
 * Scrolls a list vertically with a tween to bring an element to the middle of the viewport.
 * ScrollVerticalToCenter measures content and element in the viewport's space, works out the
 * normalized position to end at and writes it into a fresh clip, which it plays. It needs the
 * scroll view that OnWake finds.
 */
using Engine.UI;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Scrolls the list beside it until an element stands in the middle.</summary>
public sealed class TweenAutoScroller : Component
{
    [Authored] private ITweenClipData _scrollTweenClipData = null!;

    private ScrollView _scrollView = null!;
    private ITweenSequence? _tweenSequence;

    /// <summary>The rectangle around the source as the target sees it.</summary>
    public static Rect TransformBoundsTo(RectTransform? source, Transform target)
    {
        if (source is null)
            return default;
        Span<Vector3> corners = stackalloc Vector3[4];
        source.GetWorldCorners(corners);
        var min = new Vector2(float.PositiveInfinity);
        var max = new Vector2(float.NegativeInfinity);
        // The target may be turned or scaled against the source, so the extremes are taken over
        // all four corners.
        foreach (var corner in corners)
        {
            var local = target.WorldToLocal(corner);
            min = Vector2.Min(min, new Vector2(local.X, local.Y));
            max = Vector2.Max(max, new Vector2(local.X, local.Y));
        }
        return Rect.FromMinMax(min, max);
    }

    public void ScrollVerticalToCenter(RectTransform element)
    {
        // Two tweens at once would both move the same list.
        if (_tweenSequence is { } running && !running.IsComplete())
            running.Stop();
        var viewport = _scrollView.Viewport ?? (RectTransform)_scrollView.Transform;
        var hidden = TransformBoundsTo(_scrollView.Content, viewport).Height - viewport.Rect.Height;
        var distance = viewport.Rect.Center.Y - TransformBoundsTo(element, viewport).Center.Y;
        // With 600 hidden, an element 150 below the middle lowers the position by 150 / 600 =
        // 0.25, so from 1 to 0.75. If nothing is hidden the position stays, which also avoids
        // dividing by zero.
        var position = _scrollView.VerticalNormalizedPosition - (hidden == 0 ? 0 : distance / hidden);
        var clip = _scrollTweenClipData.CreateTweenClip(_scrollView.Transform);
        // Clamped, an element near either end stops short of the middle rather than pulling the
        // list past its edge.
        if (clip.GetValueObject<TweenFloatToValueObject>() is { } end)
            end.To = Math.Clamp(position, 0, 1);
        else
            Log.Warning($"Tween clip {clip} doesn't have value object {nameof(TweenFloatToValueObject)}");
        _tweenSequence = clip.CreateTween().Play(0);
    }

    protected override void OnWake() => _scrollView = SceneObject.RequireComponent<ScrollView>();

    protected override void OnDestroy() => _tweenSequence?.Stop();
}
