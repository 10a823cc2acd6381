using R3;

namespace Orvat.HollinOfUsko.Localization;

/// <summary>Finds the text of a key in the current language, or else in the development locale.</summary>
public interface ILocalizer
{
    ReadOnlyReactiveProperty<int> CurrentLanguageId { get; }

    string GetString(string key);

    /// <summary>Reads the current language from there. Nobody is told: texts handed out before change with the next language.</summary>
    void SetNewLocaleProvider(ILocaleProvider localeProvider);

    void SetNewDevLocale(IDevLocale? devLocale);

    /// <summary>Changes texts until the locale is read again.</summary>
    void OverrideLocale(string[] keys, string[] values);

    /// <summary>Switches the language. The player's settings are up to the caller.</summary>
    void SetNewLocale(int languageId);
}
