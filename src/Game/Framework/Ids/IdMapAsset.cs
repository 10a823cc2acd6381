using System.Collections;

namespace Orvat.Framework;

/// <summary>An asset that is a table from ids to values.</summary>
public abstract class IdMapAssetBase : DataAsset
{
    public abstract Type KeyType { get; }

    public abstract Type ValueType { get; }

    /// <summary>The attribute that marks ids of the kind that the keys are.</summary>
    public abstract Type AttributeType { get; }
}

/// <inheritdoc/>
public abstract class IdMapAsset<TValue> : IdMapAssetBase, IIdMap<int, TValue>
{
    [Authored] private IdMap<int, TValue> _items = new();

    protected IdMapAsset()
    {
    }

    protected IdMapAsset(IdMap<int, TValue> items) => _items = items;

    public override Type KeyType => typeof(int);

    public override Type ValueType => typeof(TValue);

    public int[] Keys => _items.Keys;

    public TValue[] Values => _items.Values;

    public int Length => _items.Length;

    public TValue this[int key] => _items[key];

    public bool ContainsKey(int key) => _items.ContainsKey(key);

    public IEnumerator GetEnumerator() => _items.GetEnumerator();
}
