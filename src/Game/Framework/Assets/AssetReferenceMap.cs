using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Orvat.Framework.Assets;

/// <summary>References by keys of their owner's choice.</summary>
public sealed class AssetReferenceMap<T> : IReadOnlyDictionary<string, IAssetReference<T>>
{
    [Authored] private Dictionary<string, AssetReference<T>> _dictionary = [];

    public int Count => _dictionary.Count;

    public IEnumerable<string> Keys => _dictionary.Keys;

    public IEnumerable<IAssetReference<T>> Values => _dictionary.Values;

    public IAssetReference<T> this[string key] => _dictionary[key];

    public bool ContainsKey(string key) => _dictionary.ContainsKey(key);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out IAssetReference<T> value)
    {
        var isKnown = _dictionary.TryGetValue(key, out var reference);
        value = reference;
        return isKnown;
    }

    public IEnumerator<KeyValuePair<string, IAssetReference<T>>> GetEnumerator()
    {
        foreach (var (key, reference) in _dictionary)
            yield return new KeyValuePair<string, IAssetReference<T>>(key, reference);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
