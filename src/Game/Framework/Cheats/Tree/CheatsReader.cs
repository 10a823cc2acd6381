using System.Reflection;

namespace Orvat.Framework.Cheats.Impl;

/// <summary>Finds the entries that a page answers, first the single ones, then the groups, in the order of its methods.</summary>
internal static class CheatsReader
{
    private static readonly Dictionary<Type, IReadOnlyList<(MethodInfo Method, BaseCheatAttribute Marking)>> Found = [];

    public static IEnumerable<IItem> Read(IBaseCheatsPart part)
    {
        if (!Found.TryGetValue(part.GetType(), out var methods))
            Found[part.GetType()] = methods = [.. Find(part.GetType())];
        var singles = methods.Where(found => found.Marking is CheatAttribute).SelectMany(found => ReadItems(part, found.Method, (CheatAttribute)found.Marking));
        var groups = methods.Where(found => found.Marking is CheatsGroupAttribute).SelectMany(found => ReadGroups(part, found.Method, (CheatsGroupAttribute)found.Marking));
        return singles.Concat<IItem>(groups);
    }

    /// <summary>The class's own methods come before inherited ones. Only their tokens tell the order in which they were written.</summary>
    private static IEnumerable<(MethodInfo Method, BaseCheatAttribute Marking)> Find(Type type)
    {
        for (var owner = type; owner is not null; owner = owner.BaseType)
            foreach (var method in owner.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly).OrderBy(method => method.MetadataToken))
                if (method.GetCustomAttribute<BaseCheatAttribute>() is { } marking)
                    yield return (method, marking);
    }

    private static IEnumerable<CheatItem> ReadItems(IBaseCheatsPart part, MethodInfo method, CheatAttribute marking)
    {
        if (method.ReturnType == typeof(CheatItem))
            return [method.CreateDelegate<Func<CheatItem>>(part)()];
        return method.ReturnType.IsAssignableTo(typeof(IEnumerable<CheatItem>))
            ? method.CreateDelegate<Func<IEnumerable<CheatItem>>>(part)()
            : [new CheatItem(marking.Category, marking.Name, marking.ViewType, CheatItem.CreateDelegate(method, part))];
    }

    /// <summary>One group for each path among the entries, and one for the category where there is none yet.</summary>
    private static IEnumerable<CheatsGroupItem> ReadGroups(IBaseCheatsPart part, MethodInfo method, CheatsGroupAttribute marking)
    {
        var read = method.CreateDelegate<Func<IEnumerable<CheatItem>>>(part);
        List<CheatItem> items = [.. read()];
        var readInFrame = GameTime.Frame;
        string[] paths = items.Count == 0 ? [marking.Category] : [.. items.Select(PathOf).Distinct()];
        foreach (var path in paths)
        {
            var group = new CheatsGroupItem(path, marking, () => Items().Where(item => PathOf(item) == path));
            if (!group.IsReadOnRequest)
                group.Read();
            yield return group;
        }

        string PathOf(CheatItem item) => item.Path.Length == 0 ? marking.Category : $"{marking.Category}/{item.Path}";

        // The groups of one method are mostly asked for together.
        List<CheatItem> Items()
        {
            if (readInFrame != GameTime.Frame)
                (items, readInFrame) = ([.. read()], GameTime.Frame);
            return items;
        }
    }
}
