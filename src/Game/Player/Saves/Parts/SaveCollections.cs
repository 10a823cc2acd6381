using Google.Protobuf.Collections;

namespace Orvat.HollinOfUsko.Saver.Data;

/// <summary>Lists of the save that serve as sets in the order of arrival, and maps that know a default.</summary>
internal static class SaveCollections
{
    /// <summary>False if the list has the item already.</summary>
    public static bool AddOnce<T>(this RepeatedField<T> list, T item)
    {
        if (list.Contains(item))
            return false;
        list.Add(item);
        return true;
    }

    public static void ReplaceWith<T>(this RepeatedField<T> list, IEnumerable<T> items)
    {
        // The items may come out of the list itself.
        var copy = items.ToArray();
        list.Clear();
        list.AddRange(copy);
    }

    /// <summary>Adds nothing for a key that the map does not have.</summary>
    public static TValue? GetValueOrDefault<TKey, TValue>(this MapField<TKey, TValue> map, TKey key) =>
        map.TryGetValue(key, out var value) ? value : default;
}
