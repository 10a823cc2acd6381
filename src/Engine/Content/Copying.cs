namespace Engine;

/// <summary>Copies authored trees. References inside the tree lead into the copy; all others stay.</summary>
public static class Copying
{
    /// <summary>
    /// Copies a template, or a living object, under a parent (or into the active scene). The copy bears the template's name.
    /// Everything active in it wakes before the call returns, after <paramref name="beforeWake"/> saw the whole tree.
    /// </summary>
    public static SceneObject Create(this SceneObject template, SceneObject? parent = null, Action<SceneObject>? beforeWake = null) =>
        throw new NotImplementedException();

    /// <summary>As above, at a place in the world and without rotation.</summary>
    public static SceneObject Create(this SceneObject template, Vector3 position, SceneObject? parent = null, Action<SceneObject>? beforeWake = null) =>
        throw new NotImplementedException();
}
