using Orvat.Framework.InputModule;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Lets a camera always show the same width, within limits of the screen's height over its width.</summary>
public sealed class OrthographicCameraSize : Component
{
    [Inject] private IInput _input = null!;

    [Authored] private Camera _camera = null!;

    /// <summary>What is seen on each side of the middle, in units of the world.</summary>
    [Authored] private float _targetObjectWidth = 1;
    [Authored] private float _minAspectRation = 0;
    [Authored] private float _maxAspectRation = 3;

    protected override void OnWake() => SetSize(Screen.Size.X, Screen.Size.Y);

    protected override void OnStart() => _input.OnScreenResolutionChange += OnScreenResolutionChange;

    protected override void OnDestroy() => _input.OnScreenResolutionChange -= OnScreenResolutionChange;

    private void OnScreenResolutionChange(int width, int height) => SetSize(width, height);

    private void SetSize(float width, float height) =>
        _camera.HalfHeight = MathF.Min(MathF.Max(height / width, _minAspectRation), _maxAspectRation) * _targetObjectWidth;
}
