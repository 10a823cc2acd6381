/*
 * Turns the declared type of a field into a recipe for filling it: the concrete class to create,
 * its item type and, for maps, its key type. Of looks the recipe up or has Describe work it out by
 * reflection, and the answer, even null for a type that is no collection, is kept for the life of
 * the process. The caller then converts its values to Item and Key and passes them to the Build
 * overload that fits: the one with keys when Key is set, otherwise the one with items alone.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>How to build a list, set, map, array or grid that a field wants.</summary>
internal sealed class CollectionType
{
    private static readonly ConcurrentDictionary<Type, CollectionType?> Known = [];

    private readonly Type _concrete;
    /// <summary>
    /// Null for arrays, lists and maps. It comes from the interface, so an Add that the class
    /// implements only explicitly is found too.
    /// </summary>
    private readonly MethodInfo? _add;

    private CollectionType(Type concrete, Type item, Type? key = null)
    {
        _concrete = concrete;
        Item = item;
        Key = key;
        // Maps and lists have a plain way to add; sets only a typed one.
        if (key is null && !typeof(IList).IsAssignableFrom(concrete))
            _add = typeof(ICollection<>).MakeGenericType(item).GetMethod("Add");
    }

    /// <summary>What it holds; the values of a map.</summary>
    public Type Item { get; }

    /// <summary>The keys of a map.</summary>
    public Type? Key { get; }

    /// <summary>A grid is indexed by column, then by row from the bottom up.</summary>
    public bool IsGrid => _concrete.IsArray && _concrete.GetArrayRank() == 2;

    /// <summary>None for a type that is no collection.</summary>
    public static CollectionType? Of(Type type) => Known.GetOrAdd(type, static type => Describe(type));

    /// <summary>
    /// For types without Key. Items go in by their order and must already have the item type, as
    /// nothing is converted here.
    /// </summary>
    public object Build(IReadOnlyList<object?> items)
    {
        if (_concrete.IsArray)
        {
            // A null item leaves the default value in an array of value types.
            var array = Array.CreateInstance(Item, items.Count);
            for (var i = 0; i < items.Count; i++)
                array.SetValue(items[i], i);
            return array;
        }
        var collection = Activator.CreateInstance(_concrete)!;
        foreach (var item in items)
            if (collection is IList list)
                list.Add(item);
            else
                _add!.Invoke(collection, BindingFlags.DoNotWrapExceptions, null, [item], null);
        return collection;
    }

    /// <summary>
    /// Both lists run in parallel, so values needs at least as many entries as keys. A Dictionary
    /// throws on a repeated key.
    /// </summary>
    public object Build(IReadOnlyList<object> keys, IReadOnlyList<object?> values)
    {
        var map = Activator.CreateInstance(_concrete)!;
        for (var i = 0; i < keys.Count; i++)
            if (map is IAuthoredMap authored)
                authored.Add(keys[i], values[i]);
            else
                ((IDictionary)map).Add(keys[i], values[i]);
        return map;
    }

    private static CollectionType? Describe(Type type)
    {
        if (type == typeof(string))
            return null;
        // Must come before the constructor check, which arrays would fail.
        if (type.IsArray)
            return type.GetArrayRank() <= 2 ? new CollectionType(type, type.GetElementType()!) : null;
        // Interfaces count as abstract, so they too must be handled before the next check.
        if (type.IsInterface && type.IsGenericType)
            return DescribeInterface(type.GetGenericTypeDefinition(), type.GetGenericArguments());
        if (type.IsAbstract || type.GetConstructor(Type.EmptyTypes) is null)
            return null;
        if (typeof(IAuthoredMap).IsAssignableFrom(type))
        {
            // This instance only tells its key and value types and is then dropped; Build creates
            // its own.
            var empty = (IAuthoredMap)Activator.CreateInstance(type)!;
            return new CollectionType(type, empty.ValueType, empty.KeyType);
        }
        // Must precede the last test: a Dictionary is also an ICollection of key-value pairs and
        // would pass as a plain collection.
        if (typeof(IDictionary).IsAssignableFrom(type) && Arguments(type, typeof(IDictionary<,>)) is { } pair)
            return new CollectionType(type, pair[1], pair[0]);
        return Arguments(type, typeof(ICollection<>)) is { } item ? new CollectionType(type, item[0]) : null;
    }

    private static CollectionType? DescribeInterface(Type definition, Type[] arguments)
    {
        if (definition == typeof(IDictionary<,>) || definition == typeof(IReadOnlyDictionary<,>))
            return new CollectionType(typeof(Dictionary<,>).MakeGenericType(arguments), arguments[1], arguments[0]);
        if (definition == typeof(ISet<>) || definition == typeof(IReadOnlySet<>))
            return new CollectionType(typeof(HashSet<>).MakeGenericType(arguments), arguments[0]);
        if (definition == typeof(IList<>) || definition == typeof(IReadOnlyList<>) || definition == typeof(ICollection<>)
            || definition == typeof(IReadOnlyCollection<>) || definition == typeof(IEnumerable<>))
            return new CollectionType(typeof(List<>).MakeGenericType(arguments), arguments[0]);
        return null;
    }

    /// <summary>
    /// GetInterfaces leaves out the type itself, so this serves classes, while interface types go
    /// through DescribeInterface.
    /// </summary>
    private static Type[]? Arguments(Type type, Type definition)
    {
        foreach (var contract in type.GetInterfaces())
            if (contract.IsGenericType && contract.GetGenericTypeDefinition() == definition)
                return contract.GetGenericArguments();
        return null;
    }
}
