namespace Engine;

/// <summary>
/// Copies authored trees: the current values of all authored members, with records and collections of their own.
/// References inside the tree lead into the copy; all others stay.
/// </summary>
public static class Copying
{
    /// <summary>
    /// Copies a template, or a living object, under a parent (or else into a scene, the active one if none is given). The copy bears the template's name.
    /// Everything active in it wakes before the call returns, after <paramref name="beforeWake"/> saw the whole tree.
    /// </summary>
    public static SceneObject Create(this SceneObject template, SceneObject? parent = null, Action<SceneObject>? beforeWake = null, Scene? scene = null) =>
        Enter(TreeCopy.Make(template, parent, out _), beforeWake, scene);

    /// <summary>As above, at a place in the world and without rotation.</summary>
    public static SceneObject Create(
        this SceneObject template, Vector3 position, SceneObject? parent = null, Action<SceneObject>? beforeWake = null, Scene? scene = null)
    {
        var copy = TreeCopy.Make(template, parent, out _);
        copy.Transform.LocalRotation = Vector3.Zero;
        copy.Transform.Angle = 0;
        copy.Transform.Position = position;
        return Enter(copy, beforeWake, scene);
    }

    /// <summary>Copies the object of a template's component and answers the copy's one.</summary>
    public static T Create<T>(this T template, SceneObject? parent = null, Action<SceneObject>? beforeWake = null, Scene? scene = null) where T : Component
    {
        var copy = TreeCopy.Make(template.SceneObject, parent, out var counterparts);
        Enter(copy, beforeWake, scene);
        return (T)counterparts.Find(template);
    }

    private static SceneObject Enter(SceneObject copy, Action<SceneObject>? beforeWake, Scene? scene)
    {
        try
        {
            beforeWake?.Invoke(copy);
        }
        catch
        {
            copy.DestroyNow();
            throw;
        }
        if (copy.Parent is { } parent)
            copy.EnterScene(parent.Scene);
        else
            (scene ?? Scenes.Active).Add(copy);
        return copy;
    }
}
