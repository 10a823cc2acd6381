using Orvat.Framework.Settings;
using R3;

namespace Orvat.Framework.Localization.Impl;

/// <summary>A language by its name, for settings that belong to no game.</summary>
public sealed class LocalizationSettings : ISettingsPart
{
    private readonly ReactiveProperty<string> _language = new("");

    public ReactiveProperty<string> Language => _language;
}
