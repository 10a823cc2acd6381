/*
 * Animates a light's colour through the accessors given to PropertyTweenData.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class LightColorTweenData() : PropertyTweenData<Light, Color>(
    "Light Color", light => light.Color, (light, value) => light.Color = value);
