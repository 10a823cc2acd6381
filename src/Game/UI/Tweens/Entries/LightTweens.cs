/*
 * Animates a light's colour, intensity and shadow strength through PropertyTweenData.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class LightColorTweenData() : PropertyTweenData<Light, Color>(
    "Light Color", light => light.Color, (light, value) => light.Color = value);

public sealed class LightIntensityTweenData() : PropertyTweenData<Light, float>(
    "Light Intensity", light => light.Intensity, (light, value) => light.Intensity = value);

public sealed class LightShadowStrengthTweenData() : PropertyTweenData<Light, float>(
    "Light Shadow Strength", light => light.ShadowStrength, (light, value) => light.ShadowStrength = value)
{
    /// <summary>
    /// Strength has no effect on a light that casts no shadows, so CreateTween warns and returns an
    /// EmptyTween.
    /// </summary>
    protected override string? FindObstacle(Light light) =>
        light.Shadows == LightShadows.None ? $"{nameof(Light)} shadows is {LightShadows.None}!" : null;

    /// <summary>
    /// An end of 1.4 becomes 1.
    /// </summary>
    protected override float Limit(Light light, float end) => Math.Clamp(end, 0, 1);
}
