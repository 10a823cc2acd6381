using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A strike that starts in a given direction and turns to its target later.</summary>
public class DirectionBasedRocketEffect : StrikeEffect
{
    [Authored] private float _startSpeed = 0;
    [Authored] private float _acceleration = 0;
    [Authored] private float _maxSpeed = 0;
    [Authored] private float _startInertiaSpeed = 0;
    [Authored] private float _inertiaAcceleration = 0;
    [Authored] private float _maxInertiaSpeed = 0;
    [Authored] private float _startInertiaRotationSpeed = 0;
    [Authored] private float _inertiaRotationAcceleration = 0;
    [Authored] private float _startFlyToTargetDelay = 0;
    private float _speed;
    private float _rotationSpeed;
    private double _flyToTargetDelayFinishTime;
    private float _inertiaDirectionAngle;
    private Vector3 _inertia;

    public override void Initialize()
    {
        base.Initialize();
        _speed = _startSpeed;
        _rotationSpeed = _startInertiaRotationSpeed;
        _inertia = Vector3.Zero;
    }

    /// <summary>In degrees.</summary>
    public void SetupStartInertia(float angle)
    {
        _inertiaDirectionAngle = angle;
        _inertia = GetInertiaDirectionVector() * _startInertiaSpeed;
    }

    public Vector3 GetInertiaDirectionVector() => DirectionOf(_inertiaDirectionAngle);

    public override void Launch()
    {
        _flyToTargetDelayFinishTime = GameTime.Scaled.Now + _startFlyToTargetDelay;
        base.Launch();
    }

    public override Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition)
    {
        var time = GameTime.Delta;
        var isHoming = GameTime.Scaled.Now > _flyToTargetDelayFinishTime;
        if (isHoming)
        {
            _rotationSpeed += _inertiaRotationAcceleration * time;
            _inertiaDirectionAngle = TurnTowards(
                _inertiaDirectionAngle, GetAngleToTarget(targetPosition - currentPosition), _rotationSpeed * time);
        }
        _inertia += GetInertiaDirectionVector() * (_inertiaAcceleration * time);
        if (_inertia.Length() > _maxInertiaSpeed)
            _inertia = Vector3.Normalize(_inertia) * _maxInertiaSpeed;
        var position = currentPosition + _inertia * time;
        if (!isHoming)
            return position;
        _speed = Math.Clamp(_speed + _acceleration * time, 0, _maxSpeed);
        return position.MoveTowards(targetPosition, _speed * time);
    }

    protected override IEnumerator FlyToDynamicTarget()
    {
        StartRoutine(PlayFlyTweens());
        return base.FlyToDynamicTarget();
    }
}
