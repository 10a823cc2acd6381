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

    [Authored] private Transform _figure = null!;
    [Authored] private float _speed = 2;

    /// <summary>How far it rises above the higher end of a long way. A short one is only a hop.</summary>
    [Authored] private float _height = 1;

    /// <summary>It never comes down lower.</summary>
    [Authored] private float _lowest = 0;

    /// <summary>Where it likes to be.</summary>
    [Authored] private Vector3[] _waypoints = [];

    private readonly Queue<Vector3> _route = [];
    private AnimationComponent _animation = null!;
    private Vector3 _start;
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

    public bool IsPathDone => _way >= _length && _route.Count == 0;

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
        _route.Clear();
        foreach (var place in route)
            _route.Enqueue(place with { Z = Math.Max(place.Z, _lowest) });
        _laterTurn?.Dispose();
        _yawAfterMove = yaw;
        FlyOn();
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
        _route.Clear();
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
        _pace = Math.Min(Speed, _pace + acceleration * GameTime.Delta);
        if (_route.Count == 0)
            _pace = Math.Min(_pace, MathF.Sqrt(2 * acceleration * (_length - _way)) + LandingSpeed);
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
        var share = _length == 0 ? 1 : _way / _length;
        var top = Math.Max(_start.Z, _target.Z) + Math.Min(_height, _length / 2);
        // The curve of Bézier over both ends and the point above their middle.
        var height = (1 - share) * (1 - share) * _start.Z + 2 * share * (1 - share) * top + share * share * _target.Z;
        Place = Vector3.Lerp(_start, _target, share) with { Z = height };
        if (_way == _length && _route.Count > 0)
            FlyOn();
    }

    private void FlyOn()
    {
        if (!_route.TryDequeue(out var next))
            return;
        _start = Place;
        _target = next;
        _length = Vector3.Distance(_start, _target);
        _way = 0;
        Face(_target.X - _start.X);
    }

    /// <param name="side">Below 0 for the left, 0 for where it looks already.</param>
    private void Face(float side)
    {
        if (side != 0)
            _figure.LocalScale = _figure.LocalScale with { X = MathF.CopySign(_figure.LocalScale.X, side) };
    }
}
