/*
 * Shows an entry as a slider with its number, and follows the value read from StartValue in each
 * update.
 */
using System.Globalization;
using Engine.UI;

namespace Orvat.Framework.Cheats.Impl;

public sealed class SliderCheatView : Component, ICheatsView
{
    [Authored] private Text _label = null!;
    [Authored] private Text _value = null!;
    [Authored] private Slider _slider = null!;

    private Func<float>? _getValue;
    private float _shown;

    public void Init(CheatItem item)
    {
        (_label.Value, _getValue) = (item.Label, item.StartValue);
        // Without a StartValue the slider keeps the position that its template gives it.
        Show(_getValue?.Invoke() ?? _slider.Value);
        _slider.Changed += value =>
        {
            ((Action<float>)item.Action)(value);
            Show(value);
        };
    }

    /// <summary>What is true counts, whoever changed it.</summary>
    protected override void OnUpdate()
    {
        if (_getValue?.Invoke() is { } value && value != _shown)
            Show(value);
    }

    private void Show(float value)
    {
        _shown = value;
        // Set without notice, or showing a value would call the entry's action again.
        _slider.SetWithoutNotice(value);
        _value.Value = value.ToString("F2", CultureInfo.CurrentCulture);
    }
}
