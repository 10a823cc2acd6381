/*
 * Moves a target in jumps by means of JumpTween. The Transform entries share JumpingTweenData and
 * differ in the position they lead, world or local. The rectangle entry builds its own step tween
 * and has no sequence form.
 */
using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Moves the target in jumps.</summary>
public abstract class JumpingTweenData(string label, Func<Transform, Vector3> getter, Action<Transform, Vector3> setter)
    : PropertyTweenData<Transform, Vector3>(label, getter, setter)
{
    [Authored] private float _jumpPower = 0;
    [Authored] private int _numJumps = 0;
    [Authored] private bool _snapping = false;

    protected override Tween CreateStepTween(Transform target, Vector3 end, float seconds) =>
        new JumpTween(() => Getter(target), value => Setter(target, value), end, _jumpPower, _numJumps, seconds)
        {
            Target = target,
            IsWhole = _snapping,
        };

    /// <summary>
    /// Resolves the point when the sequence is built, from the position held at that moment; the
    /// inherited version would wait until play.
    /// </summary>
    protected override Tween CreateSequenceTween(Transform target, float seconds) =>
        CreateStepTween(target, GetSingleValue(Getter(target)), seconds);
}

public sealed class JumpTweenData() : JumpingTweenData("Jump", target => target.Position, (target, value) => target.Position = value);

public sealed class LocalJumpTweenData() : JumpingTweenData(
    "Local Jump", target => target.LocalPosition, (target, value) => target.LocalPosition = value);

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
    /// The points are flat but the tween leads a 3D position, so the end borrows the current Z and
    /// the jump keeps its depth.
    /// </summary>
    protected override Tween CreateStepTween(RectTransform rect, Vector2 end, float seconds) => new JumpTween(
        () => rect.AnchoredPosition3D, value => rect.AnchoredPosition3D = value,
        new Vector3(end, rect.AnchoredPosition3D.Z), _jumpPower, _numJumps, seconds)
    {
        Target = rect,
        IsWhole = _snapping,
    };
}
