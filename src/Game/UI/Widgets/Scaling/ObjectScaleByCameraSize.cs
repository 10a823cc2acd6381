using Orvat.Framework.InputModule.Impl;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Scales its object with the zoom of the main camera.</summary>
public sealed class ObjectScaleByCameraSize : Component
{
    [Authored] private float _maxScale = 1;
    [Authored] private float _minScale = 1;

    private float _maxSize;
    private float _minSize;
    private DraggableCamera? _camera;

    public void TransformScale(float size)
    {
        var scale = _minScale + (size - _minSize) / (_maxSize - _minSize) * (_maxScale - _minScale);
        Transform.LocalScale = new Vector3(scale, scale, 1);
    }

    protected override void OnStart()
    {
        _camera = Camera.Main?.GetComponent<DraggableCamera>();
        if (_camera is null)
            return;
        _camera.OnScaleCamera += TransformScale;
        (_minSize, _maxSize) = (_camera.MinSize, _camera.MaxSize);
        TransformScale(_camera.CameraSize);
    }

    protected override void OnDestroy()
    {
        if (_camera is not null)
            _camera.OnScaleCamera -= TransformScale;
    }
}
