/*
 * Animates a light's Intensity, with no limit on the end.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class LightIntensityTweenData() : PropertyTweenData<Light, float>(
    "Light Intensity", light => light.Intensity, (light, value) => light.Intensity = value);
