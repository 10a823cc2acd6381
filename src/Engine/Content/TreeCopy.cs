/*
 * Copies scene object trees, or single records and collections. Make goes over the source twice:
 * CopyStructure creates the counterparts and enters each pair in _copies, then CopyMembers carries
 * the authored members over, where Copy exchanges a reference into the tree for its counterpart
 * and leaves one that leads out of it. CopyValue starts with an empty map, so engine objects stay
 * shared there. The map outlives Make, which lets its caller ask Find for counterparts.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// One copy of a tree being made: first all objects and components, then their authored members, so that references
/// inside the tree find their counterpart.
/// </summary>
internal sealed class TreeCopy
{
    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);

    private TreeCopy()
    {
    }

    /// <summary>Copies a tree below a parent, without waking anything.</summary>
    public static SceneObject Make(SceneObject source, SceneObject? parent, out TreeCopy copy)
    {
        source.ThrowIfDestroyed();
        copy = new TreeCopy();
        var root = copy.CopyStructure(source, parent);
        // A copy of a template points to that template, a copy of an ordinary object to whatever
        // its source came from. Objects below the root keep their source's Original.
        root.Original = source.IsTemplate ? source : source.Original;
        copy.CopyMembers(source);
        return root;
    }

    /// <summary>A copy of a record or collection with all that belongs to it; whatever is shared stays the same.</summary>
    public static object? CopyValue(object? value) => new TreeCopy().Copy(value);

    /// <summary>The counterpart of an object or component of the tree.</summary>
    public object Find(object original) => _copies[original];

    private SceneObject CopyStructure(SceneObject source, SceneObject? parent)
    {
        var copy = SceneObject.CreateDormant(source.Name, source.Transform is RectTransform, parent);
        copy.Layer = source.Layer;
        copy.Tag = source.Tag;
        copy.Original = source.Original;
        if (!source.IsActiveSelf)
            copy.SetActive(false, source.InactiveReason);
        _copies[source] = copy;
        _copies[source.Transform] = copy.Transform;
        // The transform came with the object and is paired above. A destroyed component gets no
        // entry, so the second pass has to skip the same ones, or its lookup would throw.
        foreach (var component in source.Components)
            if (component != source.Transform && !component.IsDestroyed)
                _copies[component] = copy.AddComponent(component.GetType());
        foreach (var child in source.Children)
            CopyStructure(child, copy);
        return copy;
    }

    private void CopyMembers(SceneObject source)
    {
        foreach (var component in source.Components)
            if (!component.IsDestroyed)
                CopyMembers(component, _copies[component]);
        foreach (var child in source.Children)
            CopyMembers(child);
    }

    /// <summary>
    /// AfterLoading comes once the members are set. A record is copied inside this loop, so its own
    /// call precedes that of the component holding it.
    /// </summary>
    private void CopyMembers(object source, object copy)
    {
        foreach (var member in AuthoredMembers.Of(source.GetType()).All)
            member.Set(copy, member.IsPlain ? member.Get(source) : Copy(member.Get(source)));
        (copy as IAfterLoading)?.AfterLoading();
    }

    private object? Copy(object? value)
    {
        if (value is null or EngineObject or string)
            return value is not null && _copies.TryGetValue(value, out var inside) ? inside : value;
        var type = value.GetType();
        if (value is Type or Delegate or TextAsset || PlainText.IsPlain(type))
            return value;
        // A record met twice gives one copy. It is entered before its members are read, so records
        // that refer to each other in a ring come to an end too.
        if (_copies.TryGetValue(value, out var known))
            return known;
        if (CollectionType.Of(type) is { } collection)
            return _copies[value] = CopyCollection(collection, (IEnumerable)value);
        // What only the runtime can build, such as the fixed list behind a collection expression, never changes.
        if (value is IEnumerable)
            return value;
        // A struct gets a box of its own, so that Set doesn't change the one inside the source.
        var copy = type.IsValueType ? RuntimeHelpers.GetObjectValue(value) : Records.Create(type);
        if (!type.IsValueType)
            _copies[value] = copy;
        CopyMembers(value, copy);
        return copy;
    }

    private object CopyCollection(CollectionType type, IEnumerable source)
    {
        if (source is Array array && (type.IsGrid || PlainText.IsPlain(type.Item)))
            return CopyArray(array, type);
        var values = new List<object?>();
        if (type.Key is null)
        {
            foreach (var item in source)
                values.Add(Copy(item));
            return type.Build(values);
        }
        var keys = new List<object>();
        foreach (var (key, value) in source is IAuthoredMap authored ? authored.Entries : EntriesOf((IDictionary)source))
        {
            keys.Add(Copy(key)!);
            values.Add(Copy(value));
        }
        return type.Build(keys, values);
    }

    /// <summary>
    /// Through IDictionary a generic dictionary yields DictionaryEntry; through IEnumerable it
    /// would yield KeyValuePair, and the cast would fail.
    /// </summary>
    private static IEnumerable<(object Key, object? Value)> EntriesOf(IDictionary map)
    {
        foreach (DictionaryEntry pair in map)
            yield return (pair.Key, pair.Value);
    }

    /// <summary>
    /// Clone is all a plain array needs. Any other that CopyCollection sends here is a grid, whose
    /// cells are replaced one by one: 2 by 3 makes six calls of Copy.
    /// </summary>
    private Array CopyArray(Array source, CollectionType type)
    {
        var copy = (Array)source.Clone();
        if (!PlainText.IsPlain(type.Item))
            for (var x = 0; x < source.GetLength(0); x++)
                for (var y = 0; y < source.GetLength(1); y++)
                    copy.SetValue(Copy(source.GetValue(x, y)), x, y);
        return copy;
    }
}
