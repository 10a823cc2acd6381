/*
 * Keeps one reactive text for each key that was asked for, and refreshes them when the language
 * changes. GetLocalizedReactiveProperty fills the dictionary on demand, and SetLanguage reads the
 * stored keys again through the localizer. After Dispose the texts no longer follow the language.
 */
using Orvat.HollinOfUsko.Localization;
using R3;

namespace Orvat.Framework.Localization.Impl;

public sealed class LocalizationModule : ILocalization, IDisposable
{
    private readonly Dictionary<string, ReactiveProperty<string>> _localizationDictionary = [];
    private readonly ILocalizer _localizer;
    private readonly IDisposable _settingsSubscription;

    public LocalizationModule(ILocalizer localizer)
    {
        _localizer = localizer;
        // Subscribing delivers the current id at once, so SetLanguage first runs here, over an
        // empty dictionary.
        _settingsSubscription = localizer.CurrentLanguageId.Subscribe(SetLanguage);
    }

    public ReadOnlyReactiveProperty<int> CurrentLanguageId => _localizer.CurrentLanguageId;

    public bool IsKeyExist(string key) => _localizationDictionary.ContainsKey(key);

    public ReadOnlyReactiveProperty<string> GetLocalizedReactiveProperty(string key)
    {
        // Asking again for a key gives the same property, so its subscribers share one text.
        if (!_localizationDictionary.TryGetValue(key, out var text))
            _localizationDictionary[key] = text = new ReactiveProperty<string>(_localizer.GetString(key));
        return text;
    }

    /// <summary>Changes texts for those who ask for them from now on, until the language changes.</summary>
    public void OverrideLocale(string[] keys, string[] values) => _localizer.OverrideLocale(keys, values);

    public void Dispose() => _settingsSubscription.Dispose();

    /// <summary>
    /// Relies on the localizer swapping its locale before it announces the new id, as the texts are
    /// read here immediately.
    /// </summary>
    private void SetLanguage(int language)
    {
        // Those who hear of a new text may ask for further ones.
        foreach (var (key, text) in _localizationDictionary.ToArray())
            text.Value = _localizer.GetString(key);
    }
}
