using Orvat.Framework;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>
/// Lets a bird or a butterfly fly over the ground to wherever it is sent. The third number of a place is its height above the ground, as on a roof.
/// </summary>
public sealed class FlyCharacterComponent : Component, ICharacterMover
{
    private const float SecondsToFullSpeed = 0.35f;
    private const float LandingSpeed = 0.1f;

    /// <summary>The longest way for which it does not open its wings.</summary>
    private const float Hop = 0.4f;

    /// <summary>How finely its way is drawn, for each unit of it.</summary>
    private const float PathPoints = 8;

    [Authored] private Transform _figure = null!;
    [Authored] private float _speed = 2;

    /// <summary>How far it rises above the higher end of a long way. A short one is only a hop.</summary>
    [Authored] private float _height = 1;

    /// <summary>It never comes down lower.</summary>
    [Authored] private float _lowest = 0;

    /// <summary>Where it likes to be.</summary>
    [Authored] private Vector3[] _waypoints = [];

    /// <summary>Points in equal steps along the way.</summary>
    private readonly List<Vector3> _path = [];
    private AnimationComponent _animation = null!;
    private Vector3 _target;
    private float _length;
    private float _way;
    private float _pace;
    private float? _yawAfterMove;
    private GameTimer? _laterTurn;
    private bool _isPlaced;
    private bool _isPaused;

    public float Speed { get; set; }

    public float DefaultSpeed => _speed;

    public bool CanMoveFree { get; set; } = true;

    public IReadOnlyList<Waypoint> AvailableWaypoints { get; set; } = [];

    public Vector3 Goal => _target;

    public bool IsPathDone => _way >= _length;

    private Vector3 Place
    {
        get => Transform.LocalPosition with { Z = _figure.LocalPosition.Y * Transform.LocalScale.Y };
        set
        {
            Transform.LocalPosition = value with { Z = Transform.LocalPosition.Z };
            _figure.LocalPosition = _figure.LocalPosition with { Y = value.Z / Transform.LocalScale.Y };
        }
    }

    /// <summary>Who sits on a roof has no room to hop about.</summary>
    public bool IsPositionAvailable(Vector3 position) => _target.Z <= _lowest;

    /// <summary>In the air there is room for all.</summary>
    public bool IsOnStage(Vector3 position) => false;

    public void SetTarget(Vector3 position) => SetRoute([position]);

    public void SetRoute(IReadOnlyList<Vector3> route, float? yaw = null)
    {
        _laterTurn?.Dispose();
        _yawAfterMove = yaw;
        DrawPath(route.Select(place => place with { Z = Math.Max(place.Z, _lowest) }));
    }

    public void SetRandomTarget()
    {
        if (CanMoveFree && GetRandomWayPointPosition([]) is { } place)
            SetTarget(place);
    }

    public Vector3? GetRandomWayPointPosition(IReadOnlyCollection<string> without)
    {
        Vector3[] places = [.. _waypoints, .. AvailableWaypoints.Where(waypoint => !without.Contains(waypoint.VisibleName)).Select(waypoint => waypoint.Position)];
        return places.Length == 0 ? null : places[Randomness.Looks.Next(places.Length)];
    }

    public void TeleportToPosition(Vector3 target)
    {
        StopMove();
        _isPlaced = true;
        Place = _target = target with { Z = Math.Max(target.Z, _lowest) };
    }

    /// <summary>Nothing it does on the spot leads away from there.</summary>
    public void SetTransformToAnimationPosition(float time)
    {
    }

    public void Hurry(Rect view, float seconds)
    {
        while (!IsPathDone && !view.Contains(new Vector2(Place.X, Place.Y)))
            Advance(0.1f);
        Speed = Math.Max(Speed, (_length - _way) / seconds);
    }

    /// <summary>Also in the air, where it was going down or up.</summary>
    public void StopMove()
    {
        _yawAfterMove = null;
        (_length, _way, _pace) = (0, 0, 0);
    }

    public void PauseMoving(bool isPause) => _isPaused = isPause;

    /// <summary>It is only seen from the side.</summary>
    public void RotateToPosition(float yaw)
    {
        _laterTurn?.Dispose();
        Face(MathF.Round(MathF.Sin(yaw * (MathF.PI / 180)), 3));
    }

    public void RotateToTarget(Vector3 target, float delay = 0)
    {
        _laterTurn?.Dispose();
        if (delay > 0)
            _laterTurn = GameTimer.After(delay, () => KeepInSight(target), owner: this);
        else
            KeepInSight(target);
    }

    public void KeepInSight(Vector3 target)
    {
        if (IsPathDone)
            Face(target.X - Transform.Position.X);
    }

    protected override void OnWake()
    {
        _animation = SceneObject.RequireComponent<AnimationComponent>();
        Speed = _speed;
    }

    protected override void OnStart()
    {
        if (!_isPlaced && GetRandomWayPointPosition([]) is { } place)
            TeleportToPosition(place);
    }

    protected override void OnUpdate()
    {
        if (_isPaused || IsPathDone)
        {
            _pace = 0;
            _animation.SetWalkingSpeed(0);
            return;
        }
        var acceleration = Speed / SecondsToFullSpeed;
        _pace = Math.Min(Math.Min(Speed, _pace + acceleration * GameTime.Delta), MathF.Sqrt(2 * acceleration * (_length - _way)) + LandingSpeed);
        _animation.SetWalkingSpeed(_length > Hop ? _pace : 0);
        Advance(_pace * GameTime.Delta);
        if (!IsPathDone || _yawAfterMove is not { } yaw)
            return;
        _yawAfterMove = null;
        RotateToPosition(yaw);
    }

    private void Advance(float way)
    {
        _way = Math.Min(_length, _way + way);
        var at = _way / _length * (_path.Count - 1);
        var next = Math.Min((int)at + 1, _path.Count - 1);
        Face(_path[next].X - _path[next - 1].X);
        Place = Vector3.Lerp(_path[next - 1], _path[next], at - (next - 1));
    }

    /// <summary>It rises between two places, and turns softly above those at which it doesn't stay.</summary>
    private void DrawPath(IEnumerable<Vector3> places)
    {
        (_length, _way) = (0, 0);
        List<Vector3> bends = [Place];
        foreach (var place in places)
        {
            var from = bends[^1];
            var way = Vector3.Distance(from, place);
            _length += way;
            bends.Add(Vector3.Lerp(from, place, 0.5f) with { Z = Math.Max(from.Z, place.Z) + Math.Min(_height, way / 2) });
            bends.Add(place);
        }
        _target = bends[^1];
        _path.Clear();
        _path.Add(bends[0]);
        for (var i = 1; i < bends.Count - 1; i++)
        {
            var end = i == bends.Count - 2 ? _target : Vector3.Lerp(bends[i], bends[i + 1], 0.5f);
            Vector3[] bend = [_path[^1], bends[i], end];
            _path.AddRange(CurveUtils.SmoothCurve(bend, 1 + PathPoints / bend.Length * Vector3.Distance(bend[0], end)).Skip(1));
        }
    }

    /// <param name="side">Below 0 for the left, 0 for where it looks already.</param>
    private void Face(float side)
    {
        if (side != 0)
            _figure.LocalScale = _figure.LocalScale with { X = MathF.CopySign(_figure.LocalScale.X, side) };
    }
}
