/*
 * Animates a slider's Value within its range.
 */
using Engine.UI;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class SliderMoveTweenData() : PropertyTweenData<Slider, float>(
    "Slider Move", slider => slider.Value, (slider, value) => slider.Value = value)
{
    /// <summary>
    /// On a slider from 0 to 10, an end of 12 becomes 10.
    /// </summary>
    protected override float Limit(Slider slider, float end) => Math.Clamp(end, slider.Min, slider.Max);
}
