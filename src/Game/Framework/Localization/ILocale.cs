namespace Orvat.Framework.Localization;

/// <summary>The texts of one language by their keys.</summary>
public interface ILocale : IReadOnlyDictionary<string, string>
{
    new string this[string key] { get; set; }

    void Add(string key, string value);

    /// <summary>Puts in each key's text, in the order of the keys, whether the locale has it or not.</summary>
    void Override(string[] keys, string[] values);
}
