using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Lets clouds drift over the city, which give way when the player looks closely.</summary>
public sealed class CloudsController : Component
{
    [Authored] private Material _cloudsMaterial = null!;
    [Authored] private Color _colorMinSize = new(1, 1, 1, 0);
    [Authored] private Color _colorMaxSize = Color.White;
    [Authored] private float _minCameraSize = 0;
    [Authored] private float _maxCameraSize = 1;
    [Authored] private List<Transform> _cloudsTransform = [];
    [Authored] private Vector2 _borderLeftTop = Vector2.Zero;
    [Authored] private Vector2 _borderBottomRight = Vector2.Zero;
    [Authored] private float _distanceCloudFly = 0;
    [Authored] private float _distanceRandomRange = 0;
    [Authored] private ITweenSequenceData _tweenSequenceData = null!;

    private DraggableCamera? _camera;

    public void ChangeAlphaChanel(float size)
    {
        var range = _maxCameraSize - _minCameraSize;
        var share = range == 0 ? 1 : Math.Clamp((size - _minCameraSize) / range, 0, 1);
        _cloudsMaterial.Values.Set("_Color", Color.Lerp(_colorMinSize, _colorMaxSize, share));
    }

    protected override void OnStart()
    {
        _camera = Camera.Main?.GetComponent<DraggableCamera>();
        if (_camera is null)
            return;
        _camera.OnScaleCamera += ChangeAlphaChanel;
        ChangeAlphaChanel(_camera.CameraSize);
        foreach (var cloud in _cloudsTransform)
        {
            cloud.LocalPosition = new Vector3(
                Randomness.Looks.Range(_borderLeftTop.X, _borderBottomRight.X), Randomness.Looks.Range(_borderBottomRight.Y, _borderLeftTop.Y), 0);
            // The value is shared by all clouds and read when the sequence is made.
            _tweenSequenceData.GetValueObject<TweenFloatToValueObject>()!.To = cloud.LocalPosition.X
                + Randomness.Looks.Range(_distanceCloudFly - _distanceRandomRange, _distanceCloudFly + _distanceRandomRange);
            var drift = _tweenSequenceData.CreateTweenSequence(cloud);
            drift.SetLoops(-1).Play(0);
        }
    }

    protected override void OnDestroy()
    {
        if (_camera is not null)
            _camera.OnScaleCamera -= ChangeAlphaChanel;
    }
}
