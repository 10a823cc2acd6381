using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Throws a property about, as strongly as its one point says.</summary>
public abstract class ShakingTweenData(string label, Func<Transform, Vector3> getter, Action<Transform, Vector3> setter)
    : PropertyTweenData<Transform, Vector3>(label, getter, setter)
{
    [Authored] private int _vibrato = 10;
    [Authored] private float _randomness = 90;
    [Authored] private bool _fadeOut = true;

    public override bool ValidatePoints(ITweenPointsData<Vector3>[] points) => points.Length == 1;

    protected override Tween CreateStepTween(Transform target, Vector3 end, float seconds) => CreateShake(target, end, seconds);

    protected override Tween CreateSequenceTween(Transform target, float seconds) =>
        CreateStepTween(target, GetSingleValue(Vector3.Zero), seconds);

    protected ShakeTween CreateShake(Transform target, Vector3 strength, float seconds) =>
        new(() => Getter(target), value => Setter(target, value), strength, seconds, _vibrato, _randomness, _fadeOut) { Target = target };
}
