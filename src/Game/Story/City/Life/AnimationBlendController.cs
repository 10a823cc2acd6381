using Engine.Animation;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Lets a bird beat its wings for a while, then glide, then beat them again; at rest it folds them.</summary>
public sealed class AnimationBlendController : Component
{
    private const string Parameter = "Speed";
    private const float Rests = 0;
    private const float Flies = 1;
    private const float Glides = 2;

    [Authored] private Animator _animator = null!;
    [Authored] private ObjectPathMover? _mover = null;
    [Authored] private FloatRange _flyDuration = new(1.5f, 3);
    [Authored] private FloatRange _glideDuration = new(1, 2.5f);

    private bool _isGliding;
    private float _left;

    protected override void OnUpdate()
    {
        if (_mover is { IsWaiting: true })
        {
            _animator.Set(Parameter, Rests);
            (_isGliding, _left) = (true, 0);
            return;
        }
        if ((_left -= GameTime.Delta) <= 0)
        {
            _isGliding = !_isGliding;
            var duration = _isGliding ? _glideDuration : _flyDuration;
            _left = Randomness.Looks.Range(duration.Min, duration.Max);
        }
        _animator.Set(Parameter, _isGliding ? Glides : Flies);
    }
}
