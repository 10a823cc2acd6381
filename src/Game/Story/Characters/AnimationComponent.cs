using Engine.Animation;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <inheritdoc cref="IAnimationComponent"/>
public sealed class AnimationComponent : Component, IAnimationComponent
{
    private const string Speed = "Speed";
    private const string Idle = "Idle";
    private const string Single = "Single";
    private const string Head = "neck";
    private const float SpeedDampTime = 0.05f;
    private const float FarthestTurn = 20;
    private const float Transition = 0.15f;

    [Authored] private Animator _animator = null!;
    [Authored] private SkeletonRenderer _figure = null!;

    private ICharacterMover? _mover;
    private Transform? _lookTarget;
    private float _lookOffset;
    private float _lookWeight;
    private Ease _lookCurve;
    private float _lookTime;
    private float _turnBefore;
    private float _headTurn;
    private string _walkStyle = "";

    [Authored]
    public float DefaultTimeRotation { get; private set; } = 0.3f;

    public float TimeRotation { get; set; }

    public string WalkStyle
    {
        get => _walkStyle;
        set
        {
            _animator.Set(_walkStyle, false);
            _animator.Set(_walkStyle = value, true);
        }
    }

    public void PlayAnimation(string animation)
    {
        // Whoever still slows down has arrived now.
        _animator.Set(Speed, 0f);
        if (!_animator.Play(animation, Transition))
            Log.Error($"{SceneObject.Name} does not know how to '{animation}'");
    }

    public float PlaySingleAnimation(string clip)
    {
        _animator.Replace(Single, clip);
        PlayAnimation(Single);
        return GetLength(Single);
    }

    public float GetLength(string animation) => _animator.LengthOf(animation);

    public void ResetAnimationTriggers() => PlayAnimation(Idle);

    public void SetWalkingSpeed(float speed) => _animator.Approach(Speed, speed, speed == 0 ? 0 : SpeedDampTime);

    public void SetLookAtTarget(Transform target, float offsetY = 0, float weight = 1, Ease curve = Ease.Linear)
    {
        (_lookTarget, _lookOffset, _lookWeight) = (target, offsetY, weight);
        BeginToTurn(curve);
    }

    public void SetDefaultLookAt(Ease curve = Ease.Linear)
    {
        _lookTarget = null;
        BeginToTurn(curve);
    }

    protected override void OnWake()
    {
        _mover = GetComponent<ICharacterMover>();
        TimeRotation = DefaultTimeRotation;
    }

    protected override void OnUpdate()
    {
        if (_lookTarget.Exists())
            _mover?.KeepInSight(_lookTarget!.Position);
        var turn = _lookTarget.Exists() ? FindHeadTurn(_lookTarget!.Position + new Vector3(0, _lookOffset, 0)) * _lookWeight : 0;
        _lookTime += GameTime.Delta;
        if (turn == _headTurn)
            return;
        // What moves on is followed without delay once the head has come round.
        _headTurn = _lookTime >= TimeRotation ? Follow(turn) : float.Lerp(_turnBefore, turn, Easing.At(_lookCurve, _lookTime / TimeRotation));
        _figure.Skeleton.Turn(Head, _headTurn);
    }

    private void BeginToTurn(Ease curve) => (_lookCurve, _lookTime, _turnBefore) = (curve, 0, _headTurn);

    private float Follow(float turn)
    {
        var step = TimeRotation <= 0 ? float.PositiveInfinity : FarthestTurn * GameTime.Delta / DefaultTimeRotation;
        return _headTurn + Math.Clamp(turn - _headTurn, -step, step);
    }

    private float FindHeadTurn(Vector3 target)
    {
        var way = target - Transform.Position;
        var slope = MathF.Atan2(way.Y, MathF.Abs(way.X)) * (180 / MathF.PI);
        return Math.Clamp(slope, -FarthestTurn, FarthestTurn);
    }
}
