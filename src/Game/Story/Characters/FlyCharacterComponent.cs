namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>
/// Lets a bird or a butterfly fly over the ground to wherever it is sent. The third number of a place is its height above the ground, as on a roof.
/// </summary>
public sealed class FlyCharacterComponent : Component, ICharacterMovement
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

    private AnimationComponent _animation = null!;
    private Vector3 _start;
    private Vector3 _target;
    private float _length;
    private float _way;
    private float _pace;
    private bool _isPaused;

    public float Speed { get; set; }

    public float DefaultSpeed => _speed;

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

    public void SetTarget(Vector3 position)
    {
        _start = Place;
        _target = position with { Z = Math.Max(position.Z, _lowest) };
        _length = Vector3.Distance(_start, _target);
        _way = 0;
        if (_target.X != _start.X)
            _figure.LocalScale = _figure.LocalScale with { X = MathF.CopySign(_figure.LocalScale.X, _target.X - _start.X) };
    }

    public void SetRandomTarget()
    {
        if (_waypoints.Length > 0)
            SetTarget(_waypoints[Randomness.Looks.Next(_waypoints.Length)]);
    }

    /// <summary>Also in the air, where it was going down or up.</summary>
    public void StopMove() => (_length, _way, _pace) = (0, 0, 0);

    public void PauseMoving(bool isPause) => _isPaused = isPause;

    protected override void OnWake()
    {
        _animation = SceneObject.RequireComponent<AnimationComponent>();
        Speed = _speed;
    }

    protected override void OnStart()
    {
        SetRandomTarget();
        Place = _target;
        StopMove();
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
        _way = Math.Min(_length, _way + _pace * GameTime.Delta);
        var share = _way / _length;
        var top = Math.Max(_start.Z, _target.Z) + Math.Min(_height, _length / 2);
        // The curve of Bézier over both ends and the point above their middle.
        var height = (1 - share) * (1 - share) * _start.Z + 2 * share * (1 - share) * top + share * share * _target.Z;
        Place = Vector3.Lerp(_start, _target, share) with { Z = height };
    }
}
