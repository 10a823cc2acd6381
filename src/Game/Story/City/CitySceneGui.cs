using Engine.UI;
using Orvat.HollinOfUsko.Input.Impl;

namespace Orvat.DeveVudodad.City.Impl;

public interface ICitySceneGui
{
    Vector3 WorldAnchor { get; set; }

    void ForceUpdatePosition();
}

public interface IDynamicObjectGui
{
    void Initialize(Transform anchorTransform);
}

/// <summary>Keeps an element of the interface over a place in the world, however the camera moves.</summary>
public abstract class ElementOverWorld : Component
{
    private IPropertiesWatcher[] _watchers = [];
    private Camera? _camera;
    private RectTransform? _canvas;

    protected abstract Vector3 Anchor { get; }

    protected void Follow()
    {
        Unfollow();
        _camera = Camera.Main;
        _canvas = SceneObject.GetComponentInParents<Canvas>()?.Transform as RectTransform;
        var rect = (RectTransform)Transform;
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f);
        _watchers = [.. new[] { _camera?.SceneObject, _canvas?.SceneObject }.OfType<SceneObject>().Select(found => found.GetComponent<IPropertiesWatcher>()).OfType<IPropertiesWatcher>()];
        foreach (var watcher in _watchers)
            watcher.OnPropertyUpdated += Place;
        Place();
    }

    protected void Place()
    {
        if (_camera is null || _canvas is null)
            return;
        var share = _camera.WorldToViewport(Anchor);
        ((RectTransform)Transform).AnchoredPosition = (new Vector2(share.X, share.Y) - new Vector2(0.5f)) * _canvas.Rect.Size;
    }

    protected override void OnDestroy() => Unfollow();

    private void Unfollow()
    {
        foreach (var watcher in _watchers)
            watcher.OnPropertyUpdated -= Place;
        _watchers = [];
    }
}

/// <summary>Stays over a fixed place.</summary>
public sealed class CitySceneGui : ElementOverWorld, ICitySceneGui
{
    public Vector3 WorldAnchor { get; set; }

    protected override Vector3 Anchor => WorldAnchor;

    public void ForceUpdatePosition() => Place();

    protected override void OnWake() => Follow();
}

/// <summary>Stays over something that may move.</summary>
public sealed class DynamicObjectGui : ElementOverWorld, IDynamicObjectGui
{
    private Transform? _anchorTransform;
    private Vector3 _lastPlace;

    protected override Vector3 Anchor => _anchorTransform?.Position ?? _lastPlace;

    public void Initialize(Transform anchorTransform)
    {
        _anchorTransform = anchorTransform;
        _lastPlace = anchorTransform.Position;
        Follow();
    }

    protected override void OnLateUpdate()
    {
        if (!_anchorTransform.Exists())
        {
            _anchorTransform = null;
            return;
        }
        if (_anchorTransform.Position == _lastPlace)
            return;
        _lastPlace = _anchorTransform.Position;
        Place();
    }
}
