using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Orvat.Framework;

/// <summary>A short authored table from ids to values. Of two equal ids the first counts.</summary>
public sealed class IdMap<TKey, TValue> : IIdMap<TKey, TValue>, IAuthoredMap where TKey : notnull
{
    private TKey[] _keys = [];
    private TValue[] _values = [];

    public IdMap()
    {
    }

    public IdMap(TKey[] keys, TValue[] values)
    {
        if (values.Length < keys.Length)
            throw new ArgumentException($"{keys.Length} keys have only {values.Length} values");
        _keys = keys;
        _values = values;
    }

    public TKey[] Keys => _keys;

    public TValue[] Values => _values;

    public int Length => _keys.Length;

    Type IAuthoredMap.KeyType => typeof(TKey);

    Type IAuthoredMap.ValueType => typeof(TValue);

    IEnumerable<(object Key, object? Value)> IAuthoredMap.Entries => _keys.Zip(_values, (key, value) => ((object)key, (object?)value));

    public TValue this[TKey key] => TryGetValue(key, out var value)
        ? value
        : throw new ArgumentOutOfRangeException(nameof(key), key, "There is no value for this id.");

    public bool ContainsKey(TKey key) => IndexOf(key) >= 0;

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        var index = IndexOf(key);
        value = index < 0 ? default : _values[index];
        return index >= 0;
    }

    public IEnumerator GetEnumerator() => _values.GetEnumerator();

    void IAuthoredMap.Add(object key, object? value)
    {
        _keys = [.. _keys, (TKey)key];
        _values = [.. _values, (TValue)value!];
    }

    private int IndexOf(TKey key) => Array.IndexOf(_keys, key);
}
