/*
 * Moves a figure through its Walker and derives the walking animation, the side it shows and its
 * view from behind from the walker's velocity in each update. New targets, routes, teleports and
 * body-led moves begin with StopMove, which clears what the move before left to do. OnUpdate turns
 * the figure, applies a yaw kept for arrival and slows whoever walks behind somebody; OnLateUpdate
 * lets the place follow the body. OnWake has to come first, as it fetches the walker and the
 * animation. The last target outlasts the walk, and the checks for taken places read it.
 */
using Engine.Animation;
using Engine.Navigation;
using Orvat.DeveVudodad.City;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <inheritdoc cref="ICharacterMover"/>
/// <remarks>A figure shows its yaw by its side, and by its back when it looks into the distance.</remarks>
public sealed partial class NavigationCharacterComponent : Component, ICharacterMover
{
    private const string Away = "away";
    private const int AwayTrack = 1;
    private const float TowardsPlayer = 180;
    private const float AtRest = 0.02f;
    /// <summary>
    /// Half turns: a flip from -1 to 1 at scale 1 takes a ninth of a second.
    /// </summary>
    private const float TurnsInSecond = 9;
    private const string Body = "hip";
    private const float UnitsPerPixel = 0.01f;

    /// <summary>How far beside the ground one still stands on it.</summary>
    private const float OnTheWay = 0.01f;

    /// <summary>Whoever is nearer to the left or right is beside nobody.</summary>
    private const float Beside = 0.12f;

    [Authored] private SkeletonRenderer _figure = null!;
    [Authored] private float _speed = 0.5f;

    /// <summary>For a figure that is drawn the other way round.</summary>
    [Authored] private bool _looksLeft = false;

    private ICharacter? _character;
    private Walker _walker = null!;
    private AnimationComponent _animation = null!;
    private IQuestGiverBubbleController? _wish;
    private Vector3 _target;
    private float? _yawAfterMove;
    private float _side = 1;
    private bool _isAway;
    private bool _isWalking;
    private GameTimer? _laterTurn;
    private float _secondsWithBody;
    /// <summary>
    /// The body's offset at the last look. While it isn't 0, FollowBody goes on even after its
    /// seconds are over.
    /// </summary>
    private float _bodyWay;

    public float Speed
    {
        get => _walker.Speed;
        set => _walker.Speed = value;
    }

    public float DefaultSpeed => _speed;

    /// <remarks>Whoever asks the player for something waits for them.</remarks>
    public bool CanMoveFree
    {
        // An active wish only masks the stored value, which counts again once the wish is over.
        get => field && _wish?.IsQuestGiverActive != true;
        set;
    } = true;

    public bool IsPathDone => _walker.IsThere;

    /// <summary>
    /// StopMove leaves the old target as it is, so whoever has no path left is taken to be where
    /// they stand.
    /// </summary>
    public Vector3 Goal => IsPathDone ? Transform.Position : _target;

    public IReadOnlyList<Waypoint> AvailableWaypoints { get; set; } = [];

    public bool IsPositionAvailable(Vector3 position)
    {
        var place = new Vector2(position.X, position.Y);
        return Vector2.Distance(Ground.Nearest(place), place) < OnTheWay;
    }

    public void SetTarget(Vector3 position)
    {
        StopMove();
        GoOnTo(position);
    }

    public void SetRoute(IReadOnlyList<Vector3> route, float? yaw = null)
    {
        StopMove();
        foreach (var place in route)
            GoOnTo(place);
        // Only after StopMove, which would clear it. OnUpdate uses it once the whole route is
        // done.
        _yawAfterMove = yaw;
    }

    public void SetRandomTarget()
    {
        if (CanMoveFree && GetRandomWayPointPosition([]) is { } position)
            SetTarget(position);
    }

    public void TeleportToPosition(Vector3 target)
    {
        StopMove();
        _target = target;
        Transform.Position = target with { Z = Transform.Position.Z };
    }

    public void SetTransformToAnimationPosition(float time)
    {
        StopMove();
        _secondsWithBody = time;
    }

    public void Hurry(Rect view, float seconds)
    {
        _walker.SkipTo(view);
        // Taken after the skip, from what is left: 3 units in 2 seconds need 1.5. Nobody gets
        // slower by it, and the speed stays until somebody sets it again.
        Speed = Math.Max(Speed, _walker.Rest / seconds);
    }

    public void StopMove()
    {
        _yawAfterMove = null;
        _secondsWithBody = 0;
        _walker.Stop();
        PauseMoving(false);
    }

    public void PauseMoving(bool isPause) => _walker.IsPaused = isPause;

    public void RotateToPosition(float yaw)
    {
        // Whoever has just arrived does not turn to the player any more.
        _isWalking = false;
        _laterTurn?.Dispose();
        Turn(yaw);
    }

    public void RotateToTarget(Vector3 target, float delay = 0)
    {
        if (delay > 0)
        {
            _laterTurn?.Dispose();
            // A later call or a new destination replaces the waiting turn. It looks from where the
            // figure stands by then.
            _laterTurn = GameTimer.After(delay, () => RotateToTarget(target), owner: this);
            return;
        }
        // Who stands beside somebody looks at them from the side, also when they stand a little higher.
        var way = target - Transform.Position;
        RotateToPosition(way.X >= 0 ? 90 : 270);
    }

    public void KeepInSight(Vector3 target)
    {
        var aside = target.X - Transform.Position.X;
        if (!_isAway && !_isWalking && MathF.Abs(aside) > Beside)
            _side = MathF.Sign(aside);
    }

    protected override void OnWake()
    {
        _character = SceneObject.GetComponent<ICharacter>();
        _walker = SceneObject.RequireComponent<Walker>();
        _animation = SceneObject.RequireComponent<AnimationComponent>();
        _wish = SceneObject.GetComponentInChildren<IQuestGiverBubbleController>();
        Speed = _speed;
    }

    protected override void OnUpdate()
    {
        // Undoes the foreshortening, so that steps and yaw fit the ground: at 0.5, an upward 0.2
        // counts as 0.4.
        var velocity = _walker.Velocity with { Y = _walker.Velocity.Y / _walker.Foreshortening };
        var speed = velocity.Length();
        _animation.SetWalkingSpeed(speed < AtRest ? 0 : speed / _speed);
        // Yaw 0 leads up the screen and 90 to the right. At rest, _isWalking still tells of the
        // last update, so only the first one after a walk turns to the player.
        if (speed >= AtRest)
            Turn(MathF.Atan2(velocity.X, velocity.Y) * (180 / MathF.PI));
        else if (_isWalking)
            Turn(TowardsPlayer);
        _isWalking = speed >= AtRest;
        // Comes after that turn to the player, so the yaw asked for wins.
        if (IsPathDone && _yawAfterMove is { } yaw)
        {
            _yawAfterMove = null;
            RotateToPosition(yaw);
        }
        _walker.Effort = _isWalking && IsBehindSomebody() ? SlowSteps : 1;
        TurnRound();
    }

    protected override void OnLateUpdate()
    {
        if (_secondsWithBody > 0 || _bodyWay != 0)
            FollowBody();
    }

    /// <summary>The place goes where the body goes, and the figure as far back. That lasts until the next move has the body over its feet again.</summary>
    private void FollowBody()
    {
        var figure = _figure.Transform;
        var pixels = _figure.Skeleton.PlaceOf(Body)?.Translation.X ?? 0;
        // Less than a pixel counts as 0, which lets the following end. A mirrored figure has a
        // negative scale: 50 pixels at -1 make -0.5.
        var way = MathF.Abs(pixels) < 1 ? 0 : pixels * UnitsPerPixel * figure.LocalScale.X;
        if (_secondsWithBody > 0)
        {
            // If the offset grows from 0.2 to 0.3, the place moves on by 0.1 and the figure is set
            // to -0.3; when it shrinks, the place stays.
            _secondsWithBody -= GameTime.Delta;
            // On the way back it only ends the leap before.
            if (MathF.Abs(way) > MathF.Abs(_bodyWay))
                Transform.Position += new Vector3((way - _bodyWay) * Transform.LocalScale.X, 0, 0);
            _target = Transform.Position;
        }
        _bodyWay = way;
        figure.LocalPosition = figure.LocalPosition with { X = -way };
    }

    private void Turn(float yaw)
    {
        var (right, away) = MathF.SinCos(yaw * (MathF.PI / 180));
        // Within about 6 degrees of straight up or down the figure keeps its side, so it doesn't
        // flicker. It shows its back within about 37 degrees of yaw 0.
        if (MathF.Abs(right) > 0.1f)
            _side = MathF.Sign(right);
        var isAway = away > 0.8f;
        if (isAway == _isAway)
            return;
        _isAway = isAway;
        if (isAway)
            _figure.Skeleton.Play(Away, isLooped: true, AwayTrack);
        else
            _figure.Skeleton.Clear(AwayTrack);
    }

    private void GoOnTo(Vector3 target)
    {
        _target = target;
        _laterTurn?.Dispose();
        _walker.GoOnTo(new Vector2(target.X, target.Y));
    }

    private void TurnRound()
    {
        var figure = _figure.Transform;
        var scale = figure.LocalScale;
        var target = scale.Y * (_looksLeft ? -_side : _side);
        if (scale.X == target)
            return;
        var step = scale.Y * 2 * TurnsInSecond * GameTime.Delta;
        // The limit on the step keeps it from overshooting. The height gives the size and must not
        // be negative, or Clamp throws.
        figure.LocalScale = scale with { X = scale.X + Math.Clamp(target - scale.X, -step, step) };
    }
}
