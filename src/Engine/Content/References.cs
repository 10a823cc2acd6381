namespace Engine;

/// <summary>Finds what a text in content refers to: "#Name" something of the same tree, any other text an asset.</summary>
internal static class References
{
    public static bool IsReference(Type type) =>
        type.IsInterface || type.IsAbstract || type == typeof(TextAsset) || typeof(EngineObject).IsAssignableFrom(type);

    public static object? Find(Type type, string text, SceneObject? scope)
    {
        if (text.Length == 0)
            return null;
        if (text[0] == '#')
            return FindInTree(type, text[1..], scope ?? throw new FormatException($"'{text}' has no tree to be found in"));
        return Assets.Find(text, type) ?? throw new FormatException($"there is no asset '{text}'");
    }

    /// <summary>
    /// The nearest match: inside the object that refers, else inside its parent, and so on up to the root.
    /// Two matches at the same distance are a fault, because the author meant one.
    /// </summary>
    private static object FindInTree(Type type, string path, SceneObject scope)
    {
        var isNameKnown = false;
        SceneObject? searched = null;
        for (var around = scope; around is not null; searched = around, around = around.Parent)
        {
            object? match = null;
            foreach (var candidate in Named(around, path, searched))
            {
                isNameKnown = true;
                if (As(type, candidate) is not { } found)
                    continue;
                if (match is not null)
                    throw new FormatException($"'#{path}' may be several objects: write a path such as '#Parent/{path}'");
                match = found;
            }
            if (match is not null)
                return match;
        }
        throw new FormatException(isNameKnown ? $"'#{path}' has no {type.Name}" : $"there is no object '{path}' in the tree");
    }

    public static object? As(Type type, SceneObject sceneObject)
    {
        if (type == typeof(SceneObject) || type == typeof(EngineObject))
            return sceneObject;
        foreach (var component in sceneObject.Components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    private static IEnumerable<SceneObject> Named(SceneObject around, string path, SceneObject? without)
    {
        if (around == without)
            yield break;
        var slash = path.IndexOf('/');
        if (around.Name.AsSpan().SequenceEqual(slash < 0 ? path : path.AsSpan(0, slash))
            && (slash < 0 ? around : around.Find(path[(slash + 1)..])) is { } found)
            yield return found;
        foreach (var child in around.Children)
            foreach (var inside in Named(child, path, without))
                yield return inside;
    }
}
