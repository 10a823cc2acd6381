/*
 * Hands the authored points, ease and path settings to a PathTweenWrapper. CreateTween returns
 * that wrapper to be played later, while CreateLibraryTween uses it only to build a PathTween.
 */
using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Moves the target through all its points, each of which builds on the one before.</summary>
public sealed class PathTweenData : EasedPointsData<Vector3>
{
    [Authored] private bool _isLocal = false;
    [Authored] private PathFacing _pathMode = PathFacing.None;
    [Authored] private PathKind _pathType = PathKind.Linear;
    [Authored] private int _resolution = 0;

    public override string Label => "Path";

    /// <summary>
    /// CreatePath throws for CubicBezier, so that kind is refused here beforehand.
    /// </summary>
    public override bool ValidatePoints(ITweenPointsData<Vector3>[] points) => points.Length >= 1 && ValidationPathType(_pathType);

    public bool ValidationPathType(PathKind kind) => kind != PathKind.CubicBezier;

    public override ITween CreateTween(Transform target) => new PathTweenWrapper(
        target, GetValueWrappers(), IsDependent, _isLocal, Ease, EaseCurve, GetDurationData().GetValue, _pathType, _pathMode, _resolution);

    public override Tween CreateLibraryTween(Transform target, Duration duration)
    {
        var path = new PathTweenWrapper(
            target, GetValueWrappers(), IsDependent, _isLocal, Ease, EaseCurve, GetDurationData().GetValue, _pathType, _pathMode, _resolution);
        // The waypoints are fixed now, from the target's current position. CreatePath sets no
        // ease; the rootDuration overload in EasedPointsData does.
        return path.CreatePath(duration.Seconds);
    }
}
