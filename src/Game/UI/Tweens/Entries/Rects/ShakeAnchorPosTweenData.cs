/*
 * Shakes a rectangle's anchored position through ShakeTween, in step and sequence form alike.
 */
using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ShakeAnchorPosTweenData() : LayoutRectTweenData<Vector2>(
    "Shake Anchor Pos", rect => rect.AnchoredPosition, (rect, value) => rect.AnchoredPosition = value)
{
    [Authored] private int _vibrato = 10;
    [Authored] private float _randomness = 90;
    [Authored] private bool _snapping = false;
    [Authored] private bool _fadeOut = true;

    /// <summary>
    /// The end is the strength on each axis, with 0 for Z.
    /// </summary>
    protected override Tween CreateStepTween(RectTransform rect, Vector2 end, float seconds) => new ShakeTween(
        () => rect.AnchoredPosition3D, value => rect.AnchoredPosition3D = value,
        new Vector3(end, 0), seconds, _vibrato, _randomness, _fadeOut)
    {
        Target = rect,
        IsWhole = _snapping,
    };

    /// <summary>
    /// A strength is not a place, so the first point is resolved from zero, not from the current
    /// position; with no points the index fails.
    /// </summary>
    protected override Tween CreateSequenceTween(RectTransform rect, float seconds) =>
        CreateStepTween(rect, Points[0].GetValueWrapper().GetValue(Vector2.Zero), seconds);
}
