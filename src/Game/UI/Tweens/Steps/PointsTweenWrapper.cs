using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Leads a property to a point, or from one to another. Each play resolves the points anew.</summary>
public sealed class PointsTweenWrapper<T>(
    IValueWrapper<T>[] points,
    bool isDependent,
    Ease ease,
    Curve easeCurve,
    Func<T> getter,
    Action<T> setter,
    Func<float, Duration> getDuration,
    Func<T, float, Tween> getTween)
    : EasedTweenWrapper<T>(points, isDependent, ease, easeCurve)
{
    public override float Play(float rootDuration)
    {
        if (Points.Length is not (1 or 2))
        {
            Log.Error("Expected one or two points!");
            InvokeComplete();
            return rootDuration;
        }
        var start = getter();
        if (Points.Length == 2)
            setter(start = Points[0].GetValue(start));
        // A property may keep to limits of its own: the end counts from what was asked for.
        var end = Points[^1].GetValue(start);
        var duration = getDuration(rootDuration);
        return RegisterTween(getTween(end, duration.Seconds), duration, rootDuration);
    }

    public override void GoToEnd()
    {
        if (Running is { } running)
            running.GoTo(running.TotalDuration);
        else if (Points.Length is 1 or 2)
            setter(Points.Aggregate(getter(), (previous, point) => point.GetValue(previous)));
        else
            Log.Error("Expected one or two points!");
    }
}
