/*
 * Keeps typed references in one dictionary and shows it from two sides. Game code reads it as a
 * read-only dictionary of the interface type, while the content reader fills and lists it through
 * the explicitly implemented IAuthoredMap, whose key and value types tell it what to build.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Orvat.Framework.Assets;

/// <summary>References by keys of their owner's choice. Content writes them like any map.</summary>
public sealed class AssetReferenceMap<T> : IReadOnlyDictionary<string, IAssetReference<T>>, IAuthoredMap where T : class
{
    private readonly Dictionary<string, AssetReference<T>> _dictionary = [];

    public int Count => _dictionary.Count;

    public IEnumerable<string> Keys => _dictionary.Keys;

    public IEnumerable<IAssetReference<T>> Values => _dictionary.Values;

    Type IAuthoredMap.KeyType => typeof(string);

    Type IAuthoredMap.ValueType => typeof(AssetReference<T>);

    IEnumerable<(object Key, object? Value)> IAuthoredMap.Entries => _dictionary.Select(entry => ((object)entry.Key, (object?)entry.Value));

    public IAssetReference<T> this[string key] => _dictionary[key];

    public bool ContainsKey(string key) => _dictionary.ContainsKey(key);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out IAssetReference<T> value)
    {
        // An out argument must match its type exactly, so the concrete reference goes through a
        // local first.
        var isKnown = _dictionary.TryGetValue(key, out var reference);
        value = reference;
        return isKnown;
    }

    /// <summary>
    /// KeyValuePair is a struct without variance, so each pair is rebuilt with the interface type.
    /// </summary>
    public IEnumerator<KeyValuePair<string, IAssetReference<T>>> GetEnumerator() =>
        _dictionary.Select(entry => new KeyValuePair<string, IAssetReference<T>>(entry.Key, entry.Value)).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// A repeated key or a wrong type throws; a null value passes the cast and is stored.
    /// </summary>
    void IAuthoredMap.Add(object key, object? value) => _dictionary.Add((string)key, (AssetReference<T>)value!);
}
