namespace Orvat.Framework.InputModule.Impl;

/// <summary>Keeps what the camera beside it shows along the screen's shorter side.</summary>
public sealed class CameraAspectRatioFitter : FrameworkBehaviour<IInput>
{
    [Inject] private IInput _inputModule = null!;

    /// <summary>Half of the shorter side, in units of the world.</summary>
    [Authored] private float _defaultCameraSize = 360;

    public void ResizeCamera() => ResizeCamera((int)Screen.Size.X, (int)Screen.Size.Y);

    public void ResizeCamera(int width, int height)
    {
        if (width <= 0 || height <= 0)
            return;
        var camera = SceneObject.RequireComponent<Camera>();
        camera.ResetAspect();
        camera.HalfHeight = _defaultCameraSize / Math.Min(1, (float)width / height);
    }

    protected override void OnEnable()
    {
        if (Container is null)
            return;
        _inputModule.OnScreenResolutionChange += ResizeCamera;
        _inputModule.OnScreenOrientationChange += OnScreenOrientationChangeHandler;
        ResizeCamera();
    }

    protected override void OnDisable()
    {
        if (Container is null)
            return;
        _inputModule.OnScreenResolutionChange -= ResizeCamera;
        _inputModule.OnScreenOrientationChange -= OnScreenOrientationChangeHandler;
    }

    private void OnScreenOrientationChangeHandler(ScreenOrientation orientation) => ResizeCamera();
}
