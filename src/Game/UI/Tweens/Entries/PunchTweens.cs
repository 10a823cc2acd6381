/*
 * Pushes a property by an offset and lets it swing back through PunchTween. The Transform entries
 * share PunchingTweenData; position replaces its step tween, while rotation and scale switch the
 * sequence form off. The rectangle entry builds its own tween on the 3D anchored position.
 */
using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Pushes a property away by its one point and lets it swing back.</summary>
public abstract class PunchingTweenData(string label, Func<Transform, Vector3> getter, Action<Transform, Vector3> setter)
    : PropertyTweenData<Transform, Vector3>(label, getter, setter)
{
    [Authored] private int _vibrato = 10;
    [Authored] private float _elasticity = 1;

    protected int Vibrato => _vibrato;

    protected float Elasticity => _elasticity;

    public override bool ValidatePoints(ITweenPointsData<Vector3>[] points) => points.Length == 1;

    protected override Tween CreateStepTween(Transform target, Vector3 end, float seconds) =>
        new PunchTween(() => Getter(target), value => Setter(target, value), end, seconds, _vibrato, _elasticity) { Target = target };

    /// <summary>
    /// The point is a push, not a place, so it is resolved from zero. The call is virtual, so an
    /// overridden step tween serves sequences too.
    /// </summary>
    protected override Tween CreateSequenceTween(Transform target, float seconds) =>
        CreateStepTween(target, GetSingleValue(Vector3.Zero), seconds);
}

public sealed class PunchPositionTweenData() : PunchingTweenData(
    "Punch Position", target => target.Position, (target, value) => target.Position = value)
{
    [Authored] private bool _snapping = false;

    /// <summary>Counts from wherever the target is: a window may take another shape meanwhile.</summary>
    protected override Tween CreateStepTween(Transform target, Vector3 end, float seconds)
    {
        // The offset already applied to the target; each tween has its own.
        var way = Vector3.Zero;
        return new PunchTween(() => way, Go, end, seconds, Vibrato, Elasticity) { Target = target, IsWhole = _snapping };

        void Go(Vector3 to)
        {
            // Adds only the change in offset, so movement from elsewhere survives. With X at 5, an
            // offset of 2 gives 7; if something then moves the target to 10, an offset of 0 gives
            // 10 + 0 - 2 = 8.
            Setter(target, Getter(target) + to - way);
            // Comes after the write, which needs the former offset.
            way = to;
        }
    }
}

public sealed class PunchRotationTweenData() : PunchingTweenData(
    "Punch Rotation", target => target.Rotation, (target, value) => target.Rotation = value)
{
    /// <summary>
    /// Shuts off the inherited sequence form: CreateLibraryTween throws NotSupportedException.
    /// </summary>
    public override bool HasSequenceForm => false;
}

public sealed class PunchScaleTweenData() : PunchingTweenData(
    "Punch Scale", target => target.LocalScale, (target, value) => target.LocalScale = value)
{
    public override bool HasSequenceForm => false;
}

public sealed class PunchAnchorPosTweenData() : LayoutRectTweenData<Vector2>(
    "Punch Anchor Pos", rect => rect.AnchoredPosition, (rect, value) => rect.AnchoredPosition = value)
{
    [Authored] private int _vibrato = 10;
    [Authored] private float _elasticity = 1;
    [Authored] private bool _snapping = false;

    public override bool HasSequenceForm => false;

    /// <summary>
    /// The push has a Z of 0, so it adds no depth.
    /// </summary>
    protected override Tween CreateStepTween(RectTransform rect, Vector2 end, float seconds) => new PunchTween(
        () => rect.AnchoredPosition3D, value => rect.AnchoredPosition3D = value, new Vector3(end, 0), seconds, _vibrato, _elasticity)
    {
        Target = rect,
        IsWhole = _snapping,
    };
}
