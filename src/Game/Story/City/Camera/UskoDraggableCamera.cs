using Orvat.DeveVudodad.City;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.HollinOfUsko.Input.Impl;

/// <summary>The camera of the city. The story says how far it goes.</summary>
public sealed class UskoDraggableCamera : DraggableCamera
{
    [Inject] private UskoCityCameraController _cityCamera = null!;
    [Inject] private ICity _city = null!;

    public void SetCameraState(ICameraStateSettings? cameraState, bool isUpdateCameraSize)
    {
        if (cameraState is null)
            return;
        if (cameraState.View.Width > 0)
        {
            Show(cameraState.View);
            return;
        }
        UpdateCameraPosition(cameraState.Position);
        Transform.Rotation = cameraState.Rotation;
        if (cameraState.AffectCameraSize && isUpdateCameraSize)
            UpdateCameraSize(cameraState.CameraSize);
    }

    public void SetCameraBorderState(ICameraBorderStateSettings? settings)
    {
        if (settings is not null)
            UpdateCameraBorder(settings.CameraBorder, settings.MaxCameraSize);
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is not null)
            _cityCamera.OnSetStartCameraPositionData += OnSetStartCameraPositionData;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (_cityCamera is not null)
            _cityCamera.OnSetStartCameraPositionData -= OnSetStartCameraPositionData;
    }

    protected override Rect StartView => _city.CameraStateSettings?.View ?? (_cityCamera.IsCameraCustomPositionUsed ? default : base.StartView);

    protected override void SetCameraPositionOnStart(bool isUpdateCameraSize)
    {
        if (_cityCamera.IsCameraCustomPositionUsed)
        {
            NormalizeAndUpdateCameraPosition(_cityCamera.StartCameraPosition);
            UpdateCameraSize(_cityCamera.CityObjectStartZoom);
        }
        else
        {
            base.SetCameraPositionOnStart(true);
        }
        ApplyCity(isUpdateCameraSize);
    }

    private void OnSetStartCameraPositionData(CityCameraStartPositionData? data)
    {
        if (data is null)
            return;
        Show(data.View, data.Zoom);
        ApplyCity(true);
    }

    private void ApplyCity(bool isUpdateCameraSize)
    {
        SetCameraState(_city.CameraStateSettings, isUpdateCameraSize);
        SetCameraBorderState(_city.CameraBorderSettings);
    }
}
