using System.Globalization;
using Engine.UI;

namespace Orvat.Framework.Cheats.Impl;

public sealed class SliderCheatView : Component, ICheatsView
{
    [Authored] private Text _label = null!;
    [Authored] private Text _value = null!;
    [Authored] private Slider _slider = null!;

    public void Init(CheatItem item)
    {
        _label.Value = item.Label;
        if (item.StartValue is { } start)
            _slider.SetWithoutNotice(start());
        Show(_slider.Value);
        _slider.Changed += value =>
        {
            ((Action<float>)item.Action)(value);
            Show(value);
        };
    }

    private void Show(float value) => _value.Value = value.ToString("F2", CultureInfo.CurrentCulture);
}
