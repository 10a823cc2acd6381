/*
 * Serves texts by key from a dictionary built out of two authored arrays. AfterLoading pairs the
 * arrays by index, and Reset swaps them and rebuilds at once. Add, Override and the indexer change
 * only the dictionary, so the next rebuild drops their changes.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Orvat.Framework.Localization.Impl;

/// <summary>A locale written as content: a list of keys and, in the same order, their texts.</summary>
public sealed class Locale : DataAsset, ILocale, IAfterLoading
{
    private readonly Dictionary<string, string> _data = [];

    [Authored] private string[] _keys = [];
    [Authored] private string[] _values = [];

    public int Count => _data.Count;

    public IEnumerable<string> Keys => _data.Keys;

    public IEnumerable<string> Values => _data.Values;

    public string this[string key]
    {
        get => _data[key];
        set => _data[key] = value;
    }

    public bool ContainsKey(string key) => _data.ContainsKey(key);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value) => _data.TryGetValue(key, out value);

    /// <summary>
    /// Throws when the key is there already, whereas the indexer replaces its text.
    /// </summary>
    public void Add(string key, string value) => _data.Add(key, value);

    /// <summary>
    /// Pairs by index, so values needs at least as many entries as keys.
    /// </summary>
    public void Override(string[] keys, string[] values)
    {
        for (var i = 0; i < keys.Length; i++)
            _data[keys[i]] = values[i];
    }

    public void Reset(string[] keys, string[] values)
    {
        (_keys, _values) = (keys, values);
        AfterLoading();
    }

    public void AfterLoading()
    {
        // Without this a second run over the same keys would throw at Add.
        _data.Clear();
        for (var i = 0; i < _keys.Length; i++)
            _data.Add(_keys[i], _values[i]);
    }

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() => _data.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
