/*
 * Moves a rectangle's anchored position in jumps, in step form only.
 */
using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class JumpAnchorPosTweenData() : LayoutRectTweenData<Vector2>(
    "Jump Anchor Pos", rect => rect.AnchoredPosition, (rect, value) => rect.AnchoredPosition = value)
{
    [Authored] private float _jumpPower = 0;
    [Authored] private int _numJumps = 0;
    [Authored] private bool _snapping = false;

    /// <summary>
    /// The inherited CreateLibraryTween throws NotSupportedException while this is false.
    /// </summary>
    public override bool HasSequenceForm => false;

    /// <summary>
    /// The end borrows the current Z, so a flat point does not change the depth.
    /// </summary>
    protected override Tween CreateStepTween(RectTransform rect, Vector2 end, float seconds) => new JumpTween(
        () => rect.AnchoredPosition3D, value => rect.AnchoredPosition3D = value,
        new Vector3(end, rect.AnchoredPosition3D.Z), _jumpPower, _numJumps, seconds)
    {
        Target = rect,
        IsWhole = _snapping,
    };
}
