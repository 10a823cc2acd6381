using R3;

namespace Orvat.Framework.Localization;

/// <summary>Hands out the texts of the player's language, which follow when the language changes.</summary>
public interface ILocalization : IModule
{
    ReadOnlyReactiveProperty<int> CurrentLanguageId { get; }

    /// <summary>Whether somebody asked for the key before; the locale may have it or not.</summary>
    bool IsKeyExist(string key);

    /// <summary>The one text of a key, shared by all who ask for it.</summary>
    ReadOnlyReactiveProperty<string> GetLocalizedReactiveProperty(string key);
}

/// <summary>A label that shows the text of a key.</summary>
public interface ILocalizationText
{
    void UpdateLocaleKey(string localeKey);
}

/// <summary>The texts of one language by their keys.</summary>
public interface ILocale : IReadOnlyDictionary<string, string>
{
    new string this[string key] { get; set; }

    void Add(string key, string value);

    /// <summary>Puts in each key's text, in the order of the keys, whether the locale has it or not.</summary>
    void Override(string[] keys, string[] values);
}
