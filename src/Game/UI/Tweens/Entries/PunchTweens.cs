using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Pushes a property away by its one point and lets it swing back.</summary>
public abstract class PunchingTweenData(string label, Func<Transform, Vector3> getter, Action<Transform, Vector3> setter)
    : PropertyTweenData<Transform, Vector3>(label, getter, setter)
{
    [Authored] private int _vibrato = 10;
    [Authored] private float _elasticity = 1;

    public override bool ValidatePoints(ITweenPointsData<Vector3>[] points) => points.Length == 1;

    protected override Tween CreateStepTween(Transform target, Vector3 end, float seconds) => CreatePunch(target, end, seconds);

    protected override Tween CreateSequenceTween(Transform target, float seconds) =>
        CreateStepTween(target, GetSingleValue(Vector3.Zero), seconds);

    protected PunchTween CreatePunch(Transform target, Vector3 punch, float seconds) =>
        new(() => Getter(target), value => Setter(target, value), punch, seconds, _vibrato, _elasticity) { Target = target };
}

public sealed class PunchPositionTweenData() : PunchingTweenData(
    "Punch Position", target => target.Position, (target, value) => target.Position = value)
{
    [Authored] private bool _snapping = false;

    protected override Tween CreateStepTween(Transform target, Vector3 end, float seconds)
    {
        var punch = CreatePunch(target, end, seconds);
        punch.IsWhole = _snapping;
        return punch;
    }
}

public sealed class PunchRotationTweenData() : PunchingTweenData(
    "Punch Rotation", target => target.Rotation, (target, value) => target.Rotation = value)
{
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

    protected override Tween CreateStepTween(RectTransform rect, Vector2 end, float seconds) => new PunchTween(
        () => rect.AnchoredPosition3D, value => rect.AnchoredPosition3D = value, new Vector3(end, 0), seconds, _vibrato, _elasticity)
    {
        Target = rect,
        IsWhole = _snapping,
    };
}
