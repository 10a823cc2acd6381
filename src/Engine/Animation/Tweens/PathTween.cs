namespace Engine.Animation;

/// <summary>Moves through waypoints at an even speed. The place where the tween begins is waypoint 0.</summary>
public sealed class PathTween(
    Func<Vector3> getter, Action<Vector3> setter, IReadOnlyList<Vector3> waypoints, float seconds,
    PathKind kind = PathKind.Linear, int resolution = 10)
    : Vector3Tween(getter, setter, waypoints.Count == 0 ? getter() : waypoints[^1], seconds)
{
    private readonly List<Vector3> _corners = [];
    private readonly List<float> _lengths = [];
    private readonly List<float> _waypointLengths = [];
    private int _waypointsReached;
    private float _length;

    /// <summary>Raised with the number of each waypoint when it is reached, 0 at the start.</summary>
    public event Action<int>? WaypointReached;

    /// <summary>Turns the <see cref="Tween.Target"/>.</summary>
    public PathFacing Facing { get; init; }

    protected override Ease UsualEase => Ease.Linear;

    protected override Vector3 At(float share)
    {
        if (_corners.Count == 0)
            Measure();
        _length = share * _lengths[^1];
        var next = NextCorner();
        var step = _lengths[next] - _lengths[next - 1];
        return step <= 0
            ? _corners[next]
            : Vector3.Lerp(_corners[next - 1], _corners[next], (_length - _lengths[next - 1]) / step);
    }

    protected override void Apply(float seconds)
    {
        base.Apply(seconds);
        if (Facing != PathFacing.None && Target is Transform { IsDestroyed: false } target)
            Face(target);
        while (_waypointsReached < _waypointLengths.Count && _waypointLengths[_waypointsReached] <= _length + 0.0001f)
        {
            _waypointsReached++;
            WaypointReached?.Invoke(_waypointsReached - 1);
        }
    }

    protected override void Restart()
    {
        base.Restart();
        _waypointsReached = 0;
    }

    private int NextCorner()
    {
        var found = _lengths.BinarySearch(_length);
        return Math.Clamp(found < 0 ? ~found : found, 1, _lengths.Count - 1);
    }

    private void Face(Transform target)
    {
        var next = NextCorner();
        var ahead = _corners[next] - _corners[next - 1];
        if (ahead == Vector3.Zero)
            return;
        target.Rotation = Facing == PathFacing.Flat
            ? new Vector3(0, 0, MathF.Atan2(ahead.Y, ahead.X) * (180 / MathF.PI))
            : Turns.Towards(ahead, Vector3.UnitY);
    }

    /// <summary>Lays out the whole way as short straight pieces, so that equal times cover equal lengths.</summary>
    private void Measure()
    {
        var start = StartValue;
        Vector3[] points = [start, .. waypoints];
        Add(start);
        _waypointLengths.Add(0);
        for (var i = 1; i < points.Length; i++)
        {
            if (kind == PathKind.CatmullRom)
                Curve(points, i);
            Add(points[i]);
            _waypointLengths.Add(_lengths[^1]);
        }
        if (points.Length == 1)
            Add(start);
    }

    private void Curve(Vector3[] points, int to)
    {
        var (from, end) = (points[to - 1], points[to]);
        // Beyond its ends the path goes on as it came.
        var before = to > 1 ? points[to - 2] : from * 2 - end;
        var after = to + 1 < points.Length ? points[to + 1] : end * 2 - from;
        var pieces = resolution > 0 ? resolution : 10;
        for (var i = 1; i < pieces; i++)
        {
            var t = (float)i / pieces;
            Add(0.5f * (2 * from
                + (end - before) * t
                + (2 * before - 5 * from + 4 * end - after) * (t * t)
                + (3 * from - before - 3 * end + after) * (t * t * t)));
        }
    }

    private void Add(Vector3 corner)
    {
        _lengths.Add(_corners.Count == 0 ? 0 : _lengths[^1] + Vector3.Distance(_corners[^1], corner));
        _corners.Add(corner);
    }
}
