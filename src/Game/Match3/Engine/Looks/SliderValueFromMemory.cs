using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Sets its slider to a stored value.</summary>
public sealed class SliderValueFromMemory : Component
{
    [Authored] private string key = "";

    protected override void OnEnable()
    {
        if (GetComponent<Slider>() is { } slider)
            slider.Value = Preferences.GetFloat(key);
    }
}
