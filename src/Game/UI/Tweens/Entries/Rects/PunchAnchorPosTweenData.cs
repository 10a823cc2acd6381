/*
 * Pushes a rectangle's anchored position and lets it swing back, in step form only.
 */
using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class PunchAnchorPosTweenData() : LayoutRectTweenData<Vector2>(
    "Punch Anchor Pos", rect => rect.AnchoredPosition, (rect, value) => rect.AnchoredPosition = value)
{
    [Authored] private int _vibrato = 10;
    [Authored] private float _elasticity = 1;
    [Authored] private bool _snapping = false;

    /// <summary>
    /// The inherited CreateLibraryTween throws NotSupportedException while this is false.
    /// </summary>
    public override bool HasSequenceForm => false;

    /// <summary>
    /// The end is an offset, so its Z of 0 adds no depth.
    /// </summary>
    protected override Tween CreateStepTween(RectTransform rect, Vector2 end, float seconds) => new PunchTween(
        () => rect.AnchoredPosition3D, value => rect.AnchoredPosition3D = value, new Vector3(end, 0), seconds, _vibrato, _elasticity)
    {
        Target = rect,
        IsWhole = _snapping,
    };
}
