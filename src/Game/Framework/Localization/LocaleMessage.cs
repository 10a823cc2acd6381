/*
 * Lets the message's Data map act as an ILocale, so texts can be looked up and merged without a
 * copy. The members here pass straight through to Data, and a change made by them is a change of
 * the message itself.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Localization.Data;

public sealed partial class Locale : ILocale
{
    public int Count => Data.Count;

    public IEnumerable<string> Keys => Data.Keys;

    public IEnumerable<string> Values => Data.Values;

    public string this[string key]
    {
        get => Data[key];
        set => Data[key] = value;
    }

    public bool ContainsKey(string key) => Data.ContainsKey(key);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value) => Data.TryGetValue(key, out value);

    public void Add(string key, string value) => Data.Add(key, value);

    /// <summary>
    /// Pairs by index; keys already in Data get the new text, others are added.
    /// </summary>
    public void Override(string[] keys, string[] values)
    {
        for (var i = 0; i < keys.Length; i++)
            Data[keys[i]] = values[i];
    }

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() => Data.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
