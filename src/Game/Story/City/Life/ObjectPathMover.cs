using Engine.Animation;

namespace Orvat.DeveVudodad.City.Impl;

public enum PathLoop
{
    /// <summary>From the last point to the first, and so round and round.</summary>
    Restart = 0,

    /// <summary>To the last point, and the same way back.</summary>
    BackAndForth = 1,

    /// <summary>The same way once more from where it ended, always farther.</summary>
    Incremental = 2,
}

/// <summary>Leads its object through some points, for ever. It looks to the side to which it goes, and rests nowhere when it is tapped.</summary>
public sealed class ObjectPathMover : Component
{
    private const float TurnsInSecond = 5;

    /// <summary>Shorter ways have no direction.</summary>
    private const float LeastWay = 1e-5f;

    [Authored] private List<PathPoint> _pathPoints = [];

    [Authored] private PathLoop _loopType = PathLoop.Restart;

    /// <summary>Without it the way has corners.</summary>
    [Authored] private bool _useSmoothCurveMovement = true;

    /// <summary>It rises and falls with its way, by so much of the slope.</summary>
    [Authored] private float _tilt = 0;

    /// <summary>It begins where it waits, and has waited half of its time: a scene that opens a visit has the stage to itself.</summary>
    [Authored] private bool _beginsWithWait = false;

    private TapSensor? _sensor;
    private int _point;
    private int _rounds;
    private float _time;
    private bool _isOnWayBack;
    private bool _isMoving = true;

    /// <summary>It stands still at a point.</summary>
    public bool IsWaiting => _pathPoints.Count > 0 && _time < _pathPoints[_point].WaitTime;

    public void PauseMovement() => _isMoving = false;

    public void ResumeMovement() => _isMoving = true;

    /// <summary>It stays where it is, and sets out from its first point when it goes on.</summary>
    public void StopMovement() => (_isMoving, _point, _rounds, _time, _isOnWayBack) = (false, 0, 0, 0, false);

    /// <summary>Its way leads on to a marker.</summary>
    public void AddPointFromTransform(Transform marker, bool useLocalCoords, float duration) =>
        _pathPoints.Add(new PathPoint { Position = useLocalCoords ? marker.LocalPosition : ToParent(marker.Position), Duration = duration, EaseType = Ease.InOutSine });

    /// <summary>Its way leads on to where it is now.</summary>
    public void AddPointAtCurrentPosition(float duration) => AddPointFromTransform(Transform, useLocalCoords: true, duration);

    public void RemovePoint(int point)
    {
        if (point < 0 || point >= _pathPoints.Count)
            return;
        _pathPoints.RemoveAt(point);
        _point = Math.Clamp(_point, 0, Math.Max(0, _pathPoints.Count - 1));
    }

    public void ClearAllPoints()
    {
        _pathPoints.Clear();
        (_point, _rounds, _time, _isOnWayBack) = (0, 0, 0, false);
    }

    /// <summary>Puts the object there. It goes on from there, or stays if it is paused.</summary>
    public void GoToPointImmediately(int point)
    {
        if (point < 0 || point >= _pathPoints.Count)
            return;
        (_point, _rounds, _time, _isOnWayBack) = (point, 0, 0, false);
        Transform.LocalPosition = PlaceOf(point) with { Z = Transform.LocalPosition.Z };
    }

    protected override void OnWake() => _sensor = GetComponent<TapSensor>();

    protected override void OnEnable()
    {
        // Those that share a way are not seen in one place.
        var beginnings = Enumerable.Range(0, _pathPoints.Count).Where(point => !_beginsWithWait || _pathPoints[point].WaitTime > 0).ToArray();
        _point = beginnings.Length == 0 ? 0 : beginnings[Randomness.Looks.Next(beginnings.Length)];
        if (_pathPoints.Count == 0)
            return;
        _time = _beginsWithWait ? _pathPoints[_point].WaitTime / 2 : 0;
        Transform.LocalPosition = PlaceOf(_point) with { Z = Transform.LocalPosition.Z };
    }

    protected override void OnUpdate()
    {
        if (_pathPoints.Count < 2 || !_isMoving)
            return;
        TurnRound();
        _time += GameTime.Delta;
        var point = _pathPoints[_point];
        if (_sensor is { IsTapped: true })
            _time = Math.Max(_time, point.WaitTime);
        // The way back takes as long as the way there.
        var duration = _isOnWayBack ? _pathPoints[_point - 1].Duration : point.Duration;
        if (_time >= point.WaitTime + duration)
        {
            _time = 0;
            _point = Next;
            if (_loopType == PathLoop.Incremental && _point == 0)
                _rounds++;
            return;
        }
        var before = Transform.LocalPosition;
        var place = Follow(Easing.At(point.EaseType, Math.Max(0, _time - point.WaitTime) / duration));
        Transform.LocalPosition = place with { Z = before.Z };
        Look(place - before);
    }

    private int Next => _isOnWayBack ? _point - 1 : (_point + 1) % (_loopType == PathLoop.Incremental ? _pathPoints.Count - 1 : _pathPoints.Count);

    private Vector3 ToParent(Vector3 place) => Transform.Parent is { } parent ? parent.WorldToLocal(place) : place;

    private void TurnRound()
    {
        if (_loopType == PathLoop.BackAndForth)
            _isOnWayBack = _point == _pathPoints.Count - 1 || (_isOnWayBack && _point > 0);
    }

    private void Look(Vector3 way)
    {
        var scale = Transform.LocalScale;
        if (way.X != 0)
            Transform.LocalScale = scale with { X = MathF.CopySign(scale.X, way.X) };
        if (_tilt == 0 || MathF.Abs(way.X) < LeastWay)
            return;
        var slope = MathF.Atan2(way.Y, MathF.Abs(way.X)) * MathF.Sign(way.X) * (180 / MathF.PI) * _tilt;
        Transform.Angle += (slope - Transform.Angle) * Math.Min(1, TurnsInSecond * GameTime.Delta);
    }

    private Vector3 Follow(float share)
    {
        var step = _isOnWayBack ? -1 : 1;
        if (!_useSmoothCurveMovement)
            return Vector3.Lerp(PlaceOf(_point), PlaceOf(_point + step), share);
        // The curve of Catmull and Rom, which leads through its points.
        var (a, b, c, d) = (PlaceOf(_point - step), PlaceOf(_point), PlaceOf(_point + step), PlaceOf(_point + 2 * step));
        return 0.5f * (2 * b + (c - a) * share + (2 * a - 5 * b + 4 * c - d) * (share * share) + (3 * b - a - 3 * c + d) * (share * share * share));
    }

    /// <summary>A way there and back has ends, and one that goes on has none.</summary>
    private Vector3 PlaceOf(int point)
    {
        if (_loopType == PathLoop.BackAndForth)
            return _pathPoints[Math.Clamp(point, 0, _pathPoints.Count - 1)].Position;
        if (_loopType == PathLoop.Restart || _pathPoints.Count < 2)
            return _pathPoints[(point + _pathPoints.Count) % _pathPoints.Count].Position;
        var (rounds, rest) = Math.DivRem(point + _rounds * (_pathPoints.Count - 1), _pathPoints.Count - 1);
        if (rest < 0)
            (rounds, rest) = (rounds - 1, rest + _pathPoints.Count - 1);
        return _pathPoints[rest].Position + rounds * (_pathPoints[^1].Position - _pathPoints[0].Position);
    }

    public sealed record PathPoint
    {
        public Vector3 Position { get; init; }

        /// <summary>Seconds at this point.</summary>
        public float WaitTime { get; init; }

        /// <summary>Seconds from here to the next.</summary>
        public float Duration { get; init; } = 1;

        public Ease EaseType { get; init; } = Ease.Linear;
    }
}
