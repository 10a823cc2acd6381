namespace Orvat.Framework.InputModule.Impl;

/// <summary>Tells content of changes of the screen.</summary>
public sealed class ScreenChangesNotifier : FrameworkBehaviour<InputModule>
{
    [Inject] private InputModule _module = null!;

    [Authored] private AuthoredEvent _onDeviceOrientationChangeEvent = new();
    [Authored] private AuthoredEvent _onScreenOrientationChangeEvent = new();
    [Authored] private AuthoredEvent _onScreenResolutionChangeEvent = new();

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _module.OnDeviceOrientationChange += OnDeviceOrientationChangeHandler;
        _module.OnScreenOrientationChange += OnScreenOrientationChangeHandler;
        _module.OnScreenResolutionChange += OnScreenResolutionChangeHandler;
    }

    protected override void OnDestroy()
    {
        if (Container is null)
            return;
        _module.OnDeviceOrientationChange -= OnDeviceOrientationChangeHandler;
        _module.OnScreenOrientationChange -= OnScreenOrientationChangeHandler;
        _module.OnScreenResolutionChange -= OnScreenResolutionChangeHandler;
    }

    private void OnDeviceOrientationChangeHandler(DeviceOrientation orientation) => _onDeviceOrientationChangeEvent.Invoke();

    private void OnScreenOrientationChangeHandler(ScreenOrientation orientation) => _onScreenOrientationChangeEvent.Invoke();

    private void OnScreenResolutionChangeHandler(int width, int height) => _onScreenResolutionChangeEvent.Invoke();
}
