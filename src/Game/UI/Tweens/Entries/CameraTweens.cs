namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Every camera sees without perspective, so this finds no angle to widen and says so.</summary>
public sealed class CameraFieldOfViewTweenData() : PropertyTweenData<Camera, float>("Camera Field Of View", _ => 0, (_, _) => { })
{
    protected override string FindObstacle(Camera camera) => $"{nameof(Camera)} is in orthographic mode!";
}

public sealed class CameraOrthographicSizeTweenData() : PropertyTweenData<Camera, float>(
    "Camera Orthographic Size", camera => camera.HalfHeight, (camera, value) => camera.HalfHeight = value);
