/*
 * Animates a camera's HalfHeight through the getter and setter given to PropertyTweenData.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class CameraOrthographicSizeTweenData() : PropertyTweenData<Camera, float>(
    "Camera Orthographic Size", camera => camera.HalfHeight, (camera, value) => camera.HalfHeight = value);
