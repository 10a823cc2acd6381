using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A strike that swings out, then speeds up and turns to its target.</summary>
public class RocketEffect : StrikeEffect
{
    [Authored] public FloatRange speed = new(0);
    [Authored] public FloatRange accelertion = new(0);

    /// <summary>The side on which the rocket passes its straight way.</summary>
    [Authored] public FloatRange offsetDistace = new(0);

    [Authored] public FloatRange offsetAngle = new(0);
    [Authored] private float _accelerationFactor = 0;

    /// <summary>How fast a rocket loses the momentum it had towards its former target.</summary>
    [Authored] private float _inertiaCancellationSpeed = 0;

    [Authored] private float _startInertiaAccelerationDecelerationStartSpeed = 0;
    [Authored] private float _nearTargetsStartInertiaAccelerationDecelerationStartSpeed = 0;
    [Authored] private float _startInertiaAcceleration = 0;
    [Authored] private float _startInertiaAccelerationCancellationSpeed = 0;
    [Authored] private float _startInertiaAngleOffset = 0;
    [Authored] private float _nearTargetsStartInertiaAngleOffset = 0;
    [Authored] private float _nearTargetsDistanceTrashold = 0;
    [Authored] private float _nearTargetsStartInertiaRotationToTargetSpeed = 0;
    [Authored] private List<NearTargetsStartInertiaAccelerationByDistanceTrashold> _nearTargetsStartInertiaAccelerationByDistanceTrasholds = [];
    private float _speed;
    private float _acceleration;
    private Vector3 _offset;

    /// <summary>Of the whole flight, in units of the offset; none before the first step.</summary>
    private float? _distance;

    private bool _hasTargetSinceInitialization;
    private bool _isNearTarget;
    private Vector3 _vectorToTarget;

    /// <summary>The rocket still swings out from its start.</summary>
    private bool _isStartInertia;

    private bool _wasInertiaAccelerationDecelerationSpeedReached;
    private float _inertiaAngle;
    private Vector3 _inertiaNormalizedDirection;
    private float _inertiaSpeed;
    private float _inertiaAcceleration;
    private bool _wasRocketEffectTargetIsNullLogSpawnedSinceTargetChange;

    protected override bool CanFlyToDynamicTarget => true;

    private float StartInertiaSpeedLimit => _isNearTarget
        ? _nearTargetsStartInertiaAccelerationDecelerationStartSpeed
        : _startInertiaAccelerationDecelerationStartSpeed;

    public override void Initialize()
    {
        base.Initialize();
        _hasTargetSinceInitialization = _isStartInertia = _wasInertiaAccelerationDecelerationSpeedReached = false;
        _inertiaNormalizedDirection = Vector3.Zero;
        _inertiaSpeed = 0;
        SetupFlyParameters();
    }

    public override void SetTarget(Transform target)
    {
        _wasRocketEffectTargetIsNullLogSpawnedSinceTargetChange = false;
        if (_hasTargetSinceInitialization && Target.Exists())
            KeepMomentum();
        SetupFlyParameters();
        base.SetTarget(target);
        if (_hasTargetSinceInitialization)
            return;
        _hasTargetSinceInitialization = true;
        _vectorToTarget = GetVectorToTarget();
        _isNearTarget = _vectorToTarget.Length() < _nearTargetsDistanceTrashold;
        SwingOut();
    }

    public override Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition)
    {
        var time = GameTime.Delta;
        _speed += _acceleration * time;
        _acceleration *= _accelerationFactor;
        if (_distance is { } distance)
            _offset = distance == 0 ? Vector3.Zero : _offset.MoveTowards(Vector3.Zero, _speed * time / distance);
        else
            _distance = _offset == Vector3.Zero ? 0 : Vector3.Distance(currentPosition, targetPosition) / _offset.Length();
        return MoveWithInertia(currentPosition, time).MoveTowards(targetPosition + _offset, _speed * time);
    }

    protected override IEnumerator FlyToDynamicTarget()
    {
        StartRoutine(PlayFlyTweens());
        return base.FlyToDynamicTarget();
    }

    protected override void OnKill()
    {
        _distance = null;
        _offset = Vector3.Zero;
        base.OnKill();
    }

    private void SetupFlyParameters()
    {
        _speed = speed.Lerp(Chance.NextFloat());
        _acceleration = accelertion.Lerp(Chance.NextFloat());
        _offset = DirectionOf(offsetAngle.Lerp(Chance.NextFloat())) * offsetDistace.Lerp(Chance.NextFloat());
    }

    /// <summary>To one side of the way to the target.</summary>
    private void SwingOut()
    {
        _isStartInertia = true;
        _wasInertiaAccelerationDecelerationSpeedReached = false;
        _inertiaSpeed = 0;
        var side = Chance.Next(2) == 0 ? 1 : -1;
        _inertiaAngle = GetAngleToTarget(_vectorToTarget) + side * (_isNearTarget ? _nearTargetsStartInertiaAngleOffset : _startInertiaAngleOffset);
        _inertiaNormalizedDirection = DirectionOf(_inertiaAngle);
    }

    /// <summary>The rocket goes on in the old direction for a while. One that never lost its momentum would never arrive.</summary>
    private void KeepMomentum()
    {
        _isStartInertia = false;
        if (_inertiaCancellationSpeed <= 0)
        {
            _inertiaSpeed = 0;
            return;
        }
        var toTarget = GetVectorToTarget();
        var direction = toTarget.Length() > 0.00001f ? Vector3.Normalize(toTarget) : Vector3.Zero;
        _inertiaSpeed = (direction * _speed + _inertiaNormalizedDirection * _inertiaSpeed).Length();
        _inertiaNormalizedDirection = direction;
    }

    private Vector3 MoveWithInertia(Vector3 position, float time)
    {
        if (!_isStartInertia && _inertiaSpeed == 0)
            return position;
        if (_isStartInertia)
            SpeedUpSwing(time);
        else
            _inertiaSpeed = Math.Max(0, _inertiaSpeed - _inertiaCancellationSpeed * time);
        return position + _inertiaNormalizedDirection * _inertiaSpeed * time;
    }

    private void SpeedUpSwing(float time)
    {
        _inertiaAcceleration = _wasInertiaAccelerationDecelerationSpeedReached
            ? Math.Max(0, _inertiaAcceleration - _startInertiaAccelerationCancellationSpeed * time)
            : GetStartInertiaAcceleration();
        _inertiaSpeed = Math.Min(StartInertiaSpeedLimit, _inertiaSpeed + _inertiaAcceleration * time);
        _wasInertiaAccelerationDecelerationSpeedReached |= _inertiaSpeed >= StartInertiaSpeedLimit;
        if (_isNearTarget)
            TurnSwingToTarget(time);
    }

    private float GetStartInertiaAcceleration()
    {
        var distance = _vectorToTarget.To2D().Length();
        foreach (var (threshold, acceleration) in _nearTargetsStartInertiaAccelerationByDistanceTrasholds)
            if (distance <= threshold)
                return acceleration;
        return _startInertiaAcceleration;
    }

    private void TurnSwingToTarget(float time)
    {
        if (!Target.Exists())
        {
            if (!_wasRocketEffectTargetIsNullLogSpawnedSinceTargetChange)
                Log.Exception(new InvalidOperationException("RocketEffect target is null since target change!"));
            _wasRocketEffectTargetIsNullLogSpawnedSinceTargetChange = true;
            return;
        }
        _inertiaAngle = TurnTowards(_inertiaAngle, GetAngleToTarget(GetVectorToTarget()), _nearTargetsStartInertiaRotationToTargetSpeed * time);
        _inertiaNormalizedDirection = DirectionOf(_inertiaAngle);
    }

    /// <summary>How hard a strike at a near target swings out.</summary>
    public record struct NearTargetsStartInertiaAccelerationByDistanceTrashold(
        int DistanceTrashold, float NearTargetsStartInertiaAcceleration);
}
