using System.Globalization;
using Orvat.Framework.Localization;
using Orvat.Framework.Localization.Impl;
using R3;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>A text that names who may hear how the player plays; another one where nobody does.</summary>
public sealed class CollectorText : LocalizationText
{
    [Inject] private ILocalization _localization = null!;
    [Inject(Optional = true)] private Statistics? _statistics = null;

    [Authored] private string _silentKey = "";

    private IDisposable? _subscription;

    protected override void SetLocaleKeyOnAwake()
    {
        if (_statistics is { Collector: not null, Host: var host })
            _subscription = _localization.GetLocalizedReactiveProperty(LocaleKey).Subscribe(text => Text = string.Format(CultureInfo.InvariantCulture, text, host));
        else if (_silentKey.Length > 0)
            UpdateLocaleKey(_silentKey);
    }

    protected override void OnDestroy()
    {
        _subscription?.Dispose();
        base.OnDestroy();
    }
}
