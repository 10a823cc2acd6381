namespace Orvat.DeveVudodad.Match3.Impl.Core;

public static class DisplacementEffect
{
    /// <summary>Lets a picture pulse, whose shader bends what lies behind it.</summary>
    public sealed class Wave : Component
    {
        private const string PowerProperty = "_DisplacementPower";

        [Authored] private float _duration = 0;
        [Authored] private Curve? _scaleProgress = null;
        [Authored] private Vector3 _scalePower = default;
        [Authored] private Curve? _propertyProgress = null;
        [Authored] private float _propertyPower = 0;
        [Authored] private Curve? _alphaProgress = null;
        [Authored] private bool _isLoop = false;
        private SpriteRenderer? _renderer;
        private float _elapsed;

        protected override void OnEnable() => _elapsed = 0;

        protected override void OnStart()
        {
            _renderer = GetComponent<SpriteRenderer>();
            if (_renderer is not null)
                _renderer.Values ??= new ShaderValues();
        }

        protected override void OnLateUpdate()
        {
            if (_elapsed >= _duration)
            {
                if (_isLoop)
                    _elapsed = 0;
                return;
            }
            var share = _elapsed / _duration;
            Transform.LocalScale = _scalePower * (_scaleProgress?.At(share) ?? 1);
            if (_renderer is not null)
            {
                var width = Transform.LocalScale.X;
                _renderer.Values!.Set(PowerProperty, width == 0 ? 0 : (_propertyProgress?.At(share) ?? 1) * _propertyPower / width);
                _renderer.Color = _renderer.Color with { A = _alphaProgress?.At(share) ?? 1 };
            }
            _elapsed += GameTime.Delta;
        }
    }
}
