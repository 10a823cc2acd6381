using Engine.UI;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Fills around its middle, and turns its particles along.</summary>
public sealed class CircularProgressBar : BaseProgressBar
{
    [Authored] private Image _filledImage = null!;
    [Authored] private float _startAngle = 0;
    [Authored] private float _endAngle = -360;
    [Authored] private Transform? _particleParentTransform = null;
    [Authored] private float _fillOffset = 0;
    [Authored] private float _fillAmountMax = 1;
    [Authored] private bool _isInvertMoving = false;

    private float _updatedValue;

    public override float UpdatedValue
    {
        get => _updatedValue;
        set
        {
            _updatedValue = value;
            _filledImage.FillAmount = Math.Clamp(_fillOffset + (_fillAmountMax - _fillOffset) * value, _fillOffset, _fillAmountMax);
        }
    }

    private float Angle => _particleParentTransform!.LocalRotation.Z;

    protected override void ForceSetStartParticleTransformPosition(int stage)
    {
        if (_particleParentTransform.Exists())
            MoveParticleSystemByUpdatedValue();
    }

    protected override void MoveParticleSystemByUpdatedValue()
    {
        if (_particleParentTransform.Exists())
            _particleParentTransform.LocalRotation = _particleParentTransform.LocalRotation with { Z = _startAngle + (_endAngle - _startAngle) * Math.Clamp(UpdatedValue, 0, 1) };
    }

    protected override bool UpdateParticleSystemStatus(Particles particles, float targetValue)
    {
        var hasArrived = _isInvertMoving ? Angle > _endAngle : Angle <= _endAngle;
        if (!particles.IsPlaying && (_isInvertMoving ? Angle > _startAngle : Angle <= _startAngle))
            particles.Play();
        else if (particles.IsPlaying && hasArrived)
            particles.Stop();
        return particles.IsPlaying;
    }
}
