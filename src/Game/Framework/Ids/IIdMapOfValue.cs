namespace Orvat.Framework;

/// <inheritdoc/>
public interface IIdMap<TKey, out TValue> : IIdMap
{
    TKey[] Keys { get; }

    TValue[] Values { get; }

    int Length { get; }

    TValue this[TKey key] { get; }

    bool ContainsKey(TKey key);
}
