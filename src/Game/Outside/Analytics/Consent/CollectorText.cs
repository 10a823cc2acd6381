using System.Globalization;
using Orvat.Framework.Localization.Impl;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>A text that names who wants to hear how the player plays.</summary>
public sealed class CollectorText : LocalizationText
{
    [Inject(Optional = true)] private Statistics? _statistics = null;

    protected override void SetLocaleKeyOnAwake() => UpdateLocaleKey(LocaleKey, text => string.Format(CultureInfo.InvariantCulture, text, _statistics?.Host));
}
