namespace Engine;

/// <summary>Finds what a text in content refers to: "#Name" something of the same tree or scene, any other text an asset.</summary>
internal static class References
{
    public static bool IsReference(Type type) =>
        type.IsInterface || type.IsAbstract || type == typeof(TextAsset) || typeof(EngineObject).IsAssignableFrom(type);

    /// <param name="roots">The trees of the scene that is being read, if it is one.</param>
    public static object? Find(Type type, string text, SceneObject? scope, IReadOnlyList<SceneObject> roots)
    {
        if (text.Length == 0)
            return null;
        if (text[0] == '#')
            return FindInTree(type, text[1..], scope ?? throw new FormatException($"'{text}' has no tree to be found in"), roots);
        return Assets.Find(text, type) ?? throw new FormatException($"there is no asset '{text}'");
    }

    /// <summary>
    /// The nearest match: inside the object that refers, else inside its parent, and so on up to the root, else in the scene's other trees.
    /// Two matches at the same distance are a fault, because the author meant one.
    /// </summary>
    private static object FindInTree(Type type, string path, SceneObject scope, IReadOnlyList<SceneObject> roots)
    {
        var isNameKnown = false;
        SceneObject? searched = null;
        for (var around = scope; around is not null; searched = around, around = around.Parent)
            if (TheOnly(Named(around, path, searched)) is { } match)
                return match;
        return TheOnly(roots.SelectMany(root => Named(root, path, searched)))
            ?? throw new FormatException(isNameKnown ? $"'#{path}' has no {type.Name}" : $"there is no object '{path}' in the tree");

        object? TheOnly(IEnumerable<SceneObject> candidates)
        {
            object? match = null;
            foreach (var candidate in candidates)
            {
                isNameKnown = true;
                if (As(type, candidate) is not { } found)
                    continue;
                if (match is not null)
                    throw new FormatException($"'#{path}' may be several objects: write a path such as '#Parent/{path}'");
                match = found;
            }
            return match;
        }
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
