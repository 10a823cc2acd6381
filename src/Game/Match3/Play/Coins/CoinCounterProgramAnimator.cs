using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shakes and grows as long as coins arrive, and springs back to the middle of its parent.</summary>
public sealed class CoinCounterProgramAnimator : Component
{
    /// <summary>Slower or nearer than the root of this is at rest.</summary>
    private const float SquaredRest = 0.1f;

    [Authored] private UskoSoftCurrencyCollector? _collector = null;

    /// <summary>Seconds of shaking after the last coin.</summary>
    [Authored] private float _newCoinWaitDuration = 0.3f;
    [Authored] private float _shakeImpulsePower = 100;
    [Authored] private float _shakeImpulsePeriod = 0.05f;

    /// <summary>How hard it is drawn back.</summary>
    [Authored] private float _backImpulsePower = 10;

    /// <summary>What is left of the speed after a frame.</summary>
    [Authored] private float _muteVelocityMultiplier = 0.8f;
    [Authored] private float _shakeScale = 1.1f;
    [Authored] private float _changeScaleSpeed = 1;

    private double _stopAnimationTime;
    private double _nextImpulseTime;
    private Vector2 _impulse;
    private Vector2 _velocity;
    private float _currentScale = 1;

    private bool IsShaking => GameTime.Scaled.Now < _stopAnimationTime;

    private Vector2 Place => Transform.LocalPosition.To2D();

    protected override void OnStart()
    {
        if (_collector is not null)
            _collector.OnCoinReachCounter += Shake;
        Enabled = false;
    }

    protected override void OnDestroy()
    {
        if (_collector is not null)
            _collector.OnCoinReachCounter -= Shake;
    }

    protected override void OnUpdate()
    {
        if (IsShaking && GameTime.Scaled.Now >= _nextImpulseTime)
            Push();
        Move();
        Scale();
        if (!IsShaking && Place == Vector2.Zero && _currentScale == 1)
            Enabled = false;
    }

    private void Shake(int coins)
    {
        _stopAnimationTime = GameTime.Scaled.Now + _newCoinWaitDuration;
        Enabled = true;
    }

    /// <summary>Each impulse takes back the one before, so that it never wanders off.</summary>
    private void Push()
    {
        _nextImpulseTime = GameTime.Scaled.Now + _shakeImpulsePeriod;
        var power = new Vector2(_shakeImpulsePower);
        var random = new Vector2(Randomness.Looks.Range(-0.5f, 0.5f), Randomness.Looks.Range(-0.5f, 0.5f)) * power;
        _impulse = Vector2.Clamp(random - _impulse, -power, power);
        _velocity += _impulse;
    }

    private void Move()
    {
        if (!IsShaking && _velocity.LengthSquared() <= SquaredRest && Place.LengthSquared() <= SquaredRest)
        {
            _velocity = Vector2.Zero;
            Transform.LocalPosition = Vector3.Zero;
            return;
        }
        Transform.LocalPosition += (_velocity * GameTime.Scaled.Delta).To3D();
        _velocity = _velocity * _muteVelocityMultiplier - Place * _backImpulsePower;
    }

    private void Scale()
    {
        var step = _changeScaleSpeed * GameTime.Scaled.Delta;
        _currentScale = IsShaking ? Math.Min(_shakeScale, _currentScale + step) : Math.Max(1, _currentScale - step);
        Transform.LocalScale = new Vector3(_currentScale);
    }
}
