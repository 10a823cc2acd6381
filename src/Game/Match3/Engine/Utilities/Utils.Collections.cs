using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>What the platform's own operations on collections lack. Chance is drawn from the game's random source.</summary>
public static partial class Utils
{
    /// <summary>Any element, or the default value of an empty collection.</summary>
    public static T? GetRandom<T>(this IReadOnlyList<T> collection) =>
        collection.Count == 0 ? default : collection[Randomness.Game.Next(collection.Count)];

    public static T? GetRandom<T>(this IReadOnlyList<T> collection, URandom random, string? key = null) =>
        collection.Count == 0 ? default : collection[random.Range(0, collection.Count - 1, key)];

    /// <summary>Different elements in random order; all of them in their own order when as many are wanted or more.</summary>
    public static List<T> GetRandom<T>(this IEnumerable<T> collection, int count)
    {
        var rest = collection.ToList();
        if (count >= rest.Count && count != 1)
            return rest;
        count = Math.Clamp(count, 0, rest.Count);
        for (var i = 0; i < count; i++)
        {
            var other = Randomness.Game.Range(i, rest.Count);
            (rest[i], rest[other]) = (rest[other], rest[i]);
        }
        return rest.GetRange(0, count);
    }

    /// <summary>The elements in a random order in which none keeps its place.</summary>
    public static List<T> Unsort<T>(this IEnumerable<T> collection, URandom? random = null)
    {
        var items = collection.ToList();
        for (var last = items.Count - 1; last > 0; last--)
        {
            var other = random?.Range(0, last - 1) ?? Randomness.Game.Next(last);
            (items[last], items[other]) = (items[other], items[last]);
        }
        return items;
    }

    public static Dictionary<TKey, TValue> Unsort<TKey, TValue>(this Dictionary<TKey, TValue> dictionary, URandom? random = null)
        where TKey : notnull =>
        dictionary.AsEnumerable().Unsort(random).ToDictionary();

    /// <summary>The first element with the smallest key. The largest number there is never counts.</summary>
    public static T? GetMin<T, TKey>(this IEnumerable<T> collection, Func<T, TKey> key)
        where TKey : INumber<TKey>, IMinMaxValue<TKey> =>
        GetBest(collection, key, TKey.MaxValue, (a, b) => a < b);

    /// <summary>The first element with the largest key. The smallest number there is never counts.</summary>
    public static T? GetMax<T, TKey>(this IEnumerable<T> collection, Func<T, TKey> key)
        where TKey : INumber<TKey>, IMinMaxValue<TKey> =>
        GetBest(collection, key, TKey.MinValue, (a, b) => a > b);

    /// <summary>A copy in which two elements have changed places.</summary>
    public static List<T> Swap<T>(this IEnumerable<T> collection, int from, int to)
    {
        var items = collection.ToList();
        (items[from], items[to]) = (items[to], items[from]);
        return items;
    }

    /// <summary>The value of a key. A missing one is made and added.</summary>
    public static TValue GetAndAdd<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, TKey key)
        where TValue : new()
    {
        if (!dictionary.TryGetValue(key, out var value))
            dictionary.Add(key, value = new TValue());
        return value;
    }

    /// <summary>Writes every entry of <paramref name="source"/> over those of the same key.</summary>
    public static void AddPairs<TKey, TValue>(this IDictionary<TKey, TValue> original, IEnumerable<KeyValuePair<TKey, TValue>> source)
    {
        foreach (var (key, value) in source)
            original[key] = value;
    }

    /// <summary>The elements of one type, also those that enumerators among the elements yield.</summary>
    public static IEnumerable<T> Collect<T>(this IEnumerator enumerator)
    {
        while (enumerator.MoveNext())
        {
            if (enumerator.Current is T item)
                yield return item;
            else if (enumerator.Current is IEnumerator nested)
                foreach (var inner in nested.Collect<T>())
                    yield return inner;
        }
    }

    private static T? GetBest<T, TKey>(IEnumerable<T> collection, Func<T, TKey> key, TKey bestKey, Func<TKey, TKey, bool> isBetter)
    {
        var best = default(T);
        foreach (var item in collection)
        {
            var itemKey = key(item);
            if (!isBetter(itemKey, bestKey))
                continue;
            best = item;
            bestKey = itemKey;
        }
        return best;
    }
}
