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

    protected override Tween CreateSequenceTween(Transform target, float seconds) =>
        CreateStepTween(target, GetSingleValue(Getter(target)), seconds);
}
