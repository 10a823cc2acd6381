namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Leads its object round and round through some points, along a smooth curve. It looks to the side to which it goes, and rests nowhere when it is tapped.</summary>
public sealed class ObjectPathMover : Component
{
    [Authored] private PathPoint[] _pathPoints = [];

    /// <summary>It begins where it waits, and has waited half of its time: a scene that opens a visit has the stage to itself.</summary>
    [Authored] private bool _beginsWithWait = false;

    private TapSensor? _sensor;
    private int _point;
    private float _time;

    /// <summary>It stands still at a point.</summary>
    public bool IsWaiting => _pathPoints.Length > 0 && _time < _pathPoints[_point].WaitTime;

    protected override void OnWake() => _sensor = GetComponent<TapSensor>();

    protected override void OnEnable()
    {
        // Those that share a way are not seen in one place.
        var beginnings = Enumerable.Range(0, _pathPoints.Length).Where(point => !_beginsWithWait || _pathPoints[point].WaitTime > 0).ToArray();
        _point = beginnings.Length == 0 ? 0 : beginnings[Randomness.Looks.Next(beginnings.Length)];
        _time = _beginsWithWait && _pathPoints.Length > 0 ? _pathPoints[_point].WaitTime / 2 : 0;
    }

    protected override void OnUpdate()
    {
        if (_pathPoints.Length < 2)
            return;
        _time += GameTime.Delta;
        var point = _pathPoints[_point];
        if (_sensor is { IsTapped: true })
            _time = Math.Max(_time, point.WaitTime);
        if (_time >= point.WaitTime + point.Duration)
        {
            _time = 0;
            _point = (_point + 1) % _pathPoints.Length;
            return;
        }
        var before = Transform.LocalPosition;
        var place = Follow(Math.Max(0, _time - point.WaitTime) / point.Duration);
        Transform.LocalPosition = place with { Z = before.Z };
        var scale = Transform.LocalScale;
        if (place.X != before.X)
            Transform.LocalScale = scale with { X = MathF.CopySign(scale.X, place.X - before.X) };
    }

    private Vector3 Follow(float share)
    {
        // The curve of Catmull and Rom, which leads through its points.
        var (a, b, c, d) = (PlaceOf(_point - 1), PlaceOf(_point), PlaceOf(_point + 1), PlaceOf(_point + 2));
        return 0.5f * (2 * b + (c - a) * share + (2 * a - 5 * b + 4 * c - d) * (share * share) + (3 * b - a - 3 * c + d) * (share * share * share));
    }

    private Vector3 PlaceOf(int point) => _pathPoints[(point + _pathPoints.Length) % _pathPoints.Length].Position;

    public sealed record PathPoint
    {
        public Vector3 Position { get; init; }

        /// <summary>Seconds at this point.</summary>
        public float WaitTime { get; init; }

        /// <summary>Seconds from here to the next.</summary>
        public float Duration { get; init; } = 1;
    }
}
