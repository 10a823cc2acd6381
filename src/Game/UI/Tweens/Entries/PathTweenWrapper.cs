/*
 * Leads a target through a chain of points. Play builds a new PathTween from the current position
 * and registers it; GoToEnd finishes the running tween or, with none, writes the last waypoint
 * directly. Reading and writing both follow isLocal, so they stay in the same space.
 */
using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class PathTweenWrapper(
    Transform target,
    IValueWrapper<Vector3>[] points,
    bool isDependent,
    bool isLocal,
    Ease ease,
    Curve easeCurve,
    Func<float, Duration> getDuration,
    PathKind pathType,
    PathFacing pathMode,
    int resolution)
    : EasedTweenWrapper<Vector3>(points, isDependent, ease, easeCurve)
{
    public override float Play(float rootDuration)
    {
        // The result is dropped; the call serves to log an error when there are no points.
        GetEndPosition();
        var duration = getDuration(rootDuration);
        return RegisterTween(CreatePath(duration.Seconds), duration, rootDuration);
    }

    public override void GoToEnd()
    {
        if (Running is { } running)
            running.GoTo(running.TotalDuration);
        else
            Setter(GetEndPosition());
    }

    public Vector3 GetEndPosition()
    {
        if (Points.Length == 0)
            Log.Error("Must specify at least one point!");
        // The length is tested first because ^1 throws on an empty list.
        return Points.Length == 0 || pathType == PathKind.CubicBezier ? Getter() : GetWaypoints()[^1];
    }

    public PathTween CreatePath(float seconds) => pathType == PathKind.CubicBezier
        ? throw new NotSupportedException($"Path type {pathType} is not available!")
        : new PathTween(Getter, Setter, GetWaypoints(), seconds, pathType, resolution) { Target = target, Facing = pathMode };

    private List<Vector3> GetWaypoints()
    {
        var waypoints = new List<Vector3>();
        var previous = Getter();
        // From (1, 0, 0), points that add (2, 0, 0) and then (0, 3, 0) give (3, 0, 0) and (3, 3,
        // 0).
        foreach (var point in Points)
            waypoints.Add(previous = point.GetValue(previous));
        return waypoints;
    }

    private Vector3 Getter() => isLocal ? target.LocalPosition : target.Position;

    private void Setter(Vector3 position)
    {
        if (isLocal)
            target.LocalPosition = position;
        else
            target.Position = position;
    }
}
