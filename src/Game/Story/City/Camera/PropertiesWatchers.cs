namespace Orvat.HollinOfUsko.Input.Impl;

/// <summary>Tells what hangs on a camera or canvas that it must find its place again.</summary>
public interface IPropertiesWatcher
{
    event Action OnPropertyUpdated;
}

public sealed class CameraPropertiesWatcher : Component, IPropertiesWatcher
{
    private Camera _camera = null!;
    private (Vector3 Position, Vector3 Rotation, float Size, float Aspect) _last;

    public event Action? OnPropertyUpdated;

    private (Vector3, Vector3, float, float) Current => (Transform.Position, Transform.Rotation, _camera.HalfHeight, _camera.Aspect);

    protected override void OnWake()
    {
        _camera = SceneObject.RequireComponent<Camera>();
        _last = Current;
    }

    protected override void OnLateUpdate()
    {
        var current = Current;
        if (current == _last)
            return;
        _last = current;
        OnPropertyUpdated?.Invoke();
    }
}

public sealed class RectTransformSizeDeltaPropertiesWatcher : Component, IPropertiesWatcher
{
    private RectTransform _rect = null!;
    private Vector2 _lastSize;

    public event Action? OnPropertyUpdated;

    protected override void OnWake()
    {
        _rect = (RectTransform)Transform;
        _lastSize = _rect.Rect.Size;
    }

    protected override void OnLateUpdate()
    {
        var size = _rect.Rect.Size;
        if (size == _lastSize)
            return;
        _lastSize = size;
        OnPropertyUpdated?.Invoke();
    }
}
