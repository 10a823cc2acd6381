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
