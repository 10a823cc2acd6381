/*
 * Looks up texts in the locale of the current language and falls back on the development locale.
 * The constructor loads the locale for the language in the settings, and SetNewLocale later
 * replaces locale and id together. GetString reads _locale afresh at each call, so a new provider
 * or an override takes effect there without a notice to subscribers of CurrentLanguageId.
 */
using Orvat.Framework.Localization;
using R3;

namespace Orvat.HollinOfUsko.Localization.Impl;

public sealed class Localizer : ILocalizer
{
    private const string MissingText = @"¯\_(ツ)_/¯";

    private readonly ReactiveProperty<int> _currentLanguageId;
    private ILocaleProvider _localeProvider;
    /// <summary>
    /// Null when the provider has no locale for the language; then only _devLocale can answer.
    /// </summary>
    private ILocale? _locale;
    private IDevLocale? _devLocale;

    public Localizer(ILocalizationSettings settings, ILocaleProvider localeProvider, [Inject(Optional = true)] IDevLocale? devLocale)
    {
        _localeProvider = localeProvider;
        _devLocale = devLocale;
        _locale = localeProvider.GetLocale(settings.LanguageId);
        _currentLanguageId = new ReactiveProperty<int>(settings.LanguageId);
    }

    public ReadOnlyReactiveProperty<int> CurrentLanguageId => _currentLanguageId;

    public string GetString(string key)
    {
        // The development locale is asked only when the current one is absent or lacks the key.
        if (_locale?.TryGetValue(key, out var text) == true || _devLocale?.TryGetValue(key, out text) == true)
            return text;
        Log.Error($"Localization key {key} doesn't found!");
        return MissingText;
    }

    public void SetNewLocaleProvider(ILocaleProvider localeProvider)
    {
        _localeProvider = localeProvider;
        _locale = localeProvider.GetLocale(_currentLanguageId.Value);
    }

    public void SetNewDevLocale(IDevLocale? devLocale) => _devLocale = devLocale;

    public void OverrideLocale(string[] keys, string[] values) => _locale?.Override(keys, values);

    public void SetNewLocale(int languageId)
    {
        // Whoever hears of the new language reads its texts at once.
        _locale = _localeProvider.GetLocale(languageId);
        // Setting the present id again reloads the locale but notifies nobody, since the property
        // skips equal values.
        _currentLanguageId.Value = languageId;
    }
}
