using Orvat.Framework.InputModule;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Scales its object by the screen's shape.</summary>
public sealed class TransformScaler : FrameworkBehaviour<IInput>
{
    [Inject] private IInput _inputModule = null!;

    [Authored] private Dictionary<float, Vector3>? _aspectScale = null;
    [Authored] private bool _interpolateScale = false;

    public void SetScale() => Transform.LocalScale = GetScale(AspectScale.ScreenAspect);

    public Vector3 GetScale(float aspect) =>
        _interpolateScale ? AspectScale.Interpolate(_aspectScale, aspect) : AspectScale.Find(_aspectScale, aspect);

    protected override void OnWake()
    {
        base.OnWake();
        SetScale();
        _inputModule.OnScreenResolutionChange += OnScreenResolutionChange;
        _inputModule.OnDeviceOrientationChange += OnDeviceOrientationChange;
    }

    protected override void OnDestroy()
    {
        _inputModule.OnScreenResolutionChange -= OnScreenResolutionChange;
        _inputModule.OnDeviceOrientationChange -= OnDeviceOrientationChange;
    }

    private void OnScreenResolutionChange(int width, int height) => SetScale();

    private void OnDeviceOrientationChange(DeviceOrientation orientation) => SetScale();
}
