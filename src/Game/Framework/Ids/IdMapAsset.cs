using System.Collections;

namespace Orvat.Framework;

/// <inheritdoc/>
public abstract class IdMapAsset<TValue> : IdMapAssetBase, IIdMap<int, TValue>
{
    [Authored] private IdMap<int, TValue> _items = new();

    public override Type KeyType => typeof(int);

    public override Type ValueType => typeof(TValue);

    public int[] Keys => _items.Keys;

    public TValue[] Values => _items.Values;

    public int Length => _items.Length;

    public TValue this[int key] => _items[key];

    public bool ContainsKey(int key) => _items.ContainsKey(key);

    public IEnumerator GetEnumerator() => _items.GetEnumerator();
}
