using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Localization.Data;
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

/// <summary>Knows where the texts of each language are.</summary>
public interface ILocaleProvider
{
    /// <summary>The language's texts, read anew with each call; none for a language that is not there.</summary>
    ILocale? GetLocale(int languageId);

    IProtoLocale? GetProtoLocale(int languageId);

    int[] GetLanguageIds();

    ProtoLocale[] GetLocales();
}

/// <summary>The language that the player chose.</summary>
public interface ILocalizationSettings
{
    int LanguageId { get; set; }

    /// <summary>The language's English name.</summary>
    string LanguageName { get; }

    /// <summary>Two capital letters, as servers know the language.</summary>
    string LanguageCode { get; }
}

/// <summary>A locale that knows how far the work on each of its texts is.</summary>
public interface IDevLocale : ILocale
{
    void ChangeStateForKey(string key, LocaleStringState state);

    Dictionary<string, string> GetStringsWithState(LocaleStringState state);
}

/// <summary>An asset that holds a locale.</summary>
public interface IProtoLocale : ILocale
{
    int LanguageId { get; }
}

/// <summary>An asset that holds a development locale.</summary>
public interface IDevProtoLocale : IDevLocale;
