using System.Collections;

namespace Orvat.Framework;

/// <summary>An authored table; enumerating it gives the values.</summary>
public interface IIdMap : IEnumerable;

/// <inheritdoc/>
public interface IIdMap<TKey, out TValue> : IIdMap
{
    TKey[] Keys { get; }

    TValue[] Values { get; }

    int Length { get; }

    TValue this[TKey key] { get; }

    bool ContainsKey(TKey key);
}
