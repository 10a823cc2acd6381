using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization.Impl;

namespace Orvat.HollinOfUsko.Welcome;

/// <summary>Its button leads to the new version, where a store has one, and ends this one.</summary>
public sealed class CheckSupportedVersionDialog : Component, IDataConsumer
{
    [Authored] private Button _button = null!;
    [Authored] private LocalizationText _label = null!;

    /// <summary>What the button says when it leads somewhere.</summary>
    [Authored, LocalizationKey] private string _storeKey = "";

    private string _url = "";

    public void SetData(IDataProvider? dataProvider) => _url = dataProvider?.GetData<string>() ?? "";

    protected override void OnStart()
    {
        _button.Clicked += OnAlertHide;
        if (_url.Length > 0)
            _label.UpdateLocaleKey(_storeKey);
    }

    private void OnAlertHide()
    {
        _button.Clicked -= OnAlertHide;
        if (_url.Length > 0)
            Device.OpenAddress(_url);
        ApplicationEvents.Quit();
    }
}
