using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Turns the target, by the shorter way or as its mode says.</summary>
public abstract class TurningTweenData(
    string label, Func<Transform, Vector3> getter, Action<Transform, Vector3> setter,
    Func<Transform, Vector3, float, RotateMode, RotationTween> turn)
    : PropertyTweenData<Transform, Vector3>(label, getter, setter)
{
    [Authored] private RotateMode? _rotateMode = null;

    protected override Tween CreateStepTween(Transform target, Vector3 end, float seconds) => turn(target, end, seconds, RotateMode.Fast);

    protected override Tween CreateSequenceTween(Transform target, float seconds)
    {
        var current = Getter(target);
        if (_rotateMode is not { } mode)
            return turn(target, current, seconds, RotateMode.Fast).UpdateTweenOnPlay(Points);

        // A mode tells how to get from one rotation to another, so both are fixed now.
        var (start, end) = TweenValues<Vector3>.Of(Points);
        var from = start?.GetValue(current);
        if (from is { } shown)
            Setter(target, shown);
        var tween = turn(target, end.GetValue(current), seconds, mode);
        if (from is { } fixedStart && mode is RotateMode.Fast or RotateMode.FastBeyond360)
            tween.Lead(fixedStart, tween.EndValue);
        return tween;
    }
}

public sealed class RotationTweenData() : TurningTweenData(
    "Rotation", target => target.Rotation, (target, value) => target.Rotation = value, TweenExtensions.RotateTo);

public sealed class LocalRotationTweenData() : TurningTweenData(
    "Local rotation", target => target.LocalRotation, (target, value) => target.LocalRotation = value, TweenExtensions.RotateLocalTo);
