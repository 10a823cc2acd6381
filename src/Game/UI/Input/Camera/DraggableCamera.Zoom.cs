using System.Collections;
using Engine.Animation;
using Engine.UI;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>How much the camera shows.</summary>
public partial class DraggableCamera : IScaleHandler
{
    /// <summary>A pinch ends as fast as it was at last, however far it went before.</summary>
    private const float SecondsOfMomentum = 0.1f;

    [Authored] private bool _isUsedZoom = true;
    [Authored] private float _zoomSpeed = 50;
    [Authored] private float _maxSize = float.PositiveInfinity;
    [Authored] private float _minSize = 0;
    [Authored] private float _zoomInertness = 8;
    [Authored] private float _zoomInteriaDuration = 0;
    [Authored] private Ease _zoomInteriaEase = Ease.OutQuad;

    private bool _cameraIsZooming;
    private float _zoomAcceleration;
    private double _lastPinch;
    private float _zoomTarget;
    private float? _appliedSize;
    private Tween? _zoomTween;

    /// <summary>Told of each new <see cref="CameraSize"/>.</summary>
    public event Action<float>? OnScaleCamera;

    public bool IsZoomAllowed
    {
        get;
        set
        {
            field = value;
            WasZoomAllowed |= value;
        }
    }

    public bool WasZoomAllowed { get; private set; }

    public float MinSize => _minSize;

    public float MaxSize => _maxSize;

    public float CameraSize
    {
        get => !_isUsedZoom ? DefaultSize : IsWide ? CameraSizeWithoutCorrection * _camera.Aspect : CameraSizeWithoutCorrection;
        set
        {
            var size = _isUsedZoom ? value : DefaultSize;
            CameraSizeWithoutCorrection = _isUsedZoom && IsWide ? size / _camera.Aspect : size;
        }
    }

    /// <summary>Half the height of the view, whatever the screen's shape.</summary>
    public float CameraSizeWithoutCorrection
    {
        get => _camera.HalfHeight;
        set
        {
            _camera.HalfHeight = value;
            _appliedSize = CameraSize;
            OnScaleCamera?.Invoke(CameraSize);
        }
    }

    /// <summary>The size to take again when the screen has another shape.</summary>
    public virtual float RotateCameraSize => _appliedSize ?? CameraSizeWithoutCorrection;

    public void UpdateCameraSize() => UpdateCameraSize(RotateCameraSize);

    public virtual void UpdateCameraSize(float value)
    {
        CameraSize = ClampSize(value);
        Resettle();
    }

    public virtual void UpdateCameraSizeWithoutCorrection(float value)
    {
        CameraSizeWithoutCorrection = ClampSize(value);
        Resettle();
    }

    public void SetCameraZoomByTween(float target, float duration, Ease ease, Action? onComplete = null) =>
        Zoom(target, duration, ease, value => CameraSize = value, onComplete);

    public void SetCameraSizeWithDuration(float value, float duration, Action? onComplete = null) =>
        StartRoutine(ChangeSize(value, duration, onComplete));

    public void OnScale(PointerEvent[] pointers, float scaleDelta)
    {
        StopMoving();
        if (!IsZoomAllowed)
            return;
        var change = _zoomSpeed * scaleDelta;
        if (pointers.Length == 1)
        {
            // Steps of the wheel add up while the camera still zooms. The mouse may drag it meanwhile.
            Zoom((_zoomTween is null ? CameraSize : _zoomTarget) + change, _zoomInteriaDuration, _zoomInteriaEase, UpdateCameraSize, null);
            _tracker.RegisterEvent(_pathToCameraInHierarchy, new ScaleCameraEvent(_zoomTarget));
            return;
        }
        _cameraIsZooming = true;
        FadeMomentum();
        _zoomAcceleration += change * _zoomInertness;
        _tracker.RegisterEvent(_pathToCameraInHierarchy, new ScaleCameraEvent(CameraSize + change));
        UpdateCameraSize(CameraSize + change);
    }

    private float ClampSize(float value) => Math.Clamp(value, _minSize, _maxSize);

    private void EndPinch(bool isMoving)
    {
        if (_zoomTween is not null)
            return;
        FadeMomentum();
        GlideTo(CameraSize + (isMoving ? _zoomAcceleration : 0));
        _zoomAcceleration = 0;
    }

    private void FadeMomentum()
    {
        _zoomAcceleration *= MathF.Exp((float)(_lastPinch - GameTime.Unscaled.Now) / SecondsOfMomentum);
        _lastPinch = GameTime.Unscaled.Now;
    }

    /// <summary>Zooms on by itself; until that is over, the camera is not dragged.</summary>
    private void GlideTo(float size)
    {
        Zoom(size, _zoomInteriaDuration, _zoomInteriaEase, UpdateCameraSize, null);
        _cameraIsZooming = _zoomTween is not null;
        // Also when another zoom takes over.
        if (_zoomTween is not null)
            _zoomTween.Killed += () => _cameraIsZooming = false;
    }

    private void Zoom(float target, float duration, Ease ease, Action<float> write, Action? onComplete)
    {
        _zoomTween?.Kill();
        _zoomTarget = ClampSize(target);
        if (Math.Abs(CameraSize - target) < 1e-5f || Math.Abs(CameraSize - _zoomTarget) < 1e-5f)
        {
            onComplete?.Invoke();
            return;
        }
        var zoom = new FloatTween(() => CameraSize, write, _zoomTarget, duration) { Target = this, Ease = ease };
        zoom.Completed += () =>
        {
            _zoomTween = null;
            onComplete?.Invoke();
        };
        _zoomTween = zoom;
        zoom.Killed += () =>
        {
            if (_zoomTween == zoom)
                _zoomTween = null;
        };
        zoom.Play();
    }

    private IEnumerator ChangeSize(float value, float duration, Action? onComplete)
    {
        var start = CameraSize;
        for (var elapsed = 0f; elapsed < duration; elapsed += GameTime.Delta)
        {
            CameraSize = start + elapsed / duration * (value - start);
            yield return null;
        }
        CameraSize = value;
        onComplete?.Invoke();
    }
}
