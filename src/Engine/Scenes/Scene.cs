namespace Engine;

/// <summary>A set of object trees that come and go together.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    public bool IsLoaded { get; internal set; }

    public IReadOnlyList<SceneObject> Roots => RootList;

    internal List<SceneObject> RootList { get; } = [];

    /// <summary>Takes in an object with all below it; what is active in it wakes before the call returns.</summary>
    public void Add(SceneObject root)
    {
        if (root.Parent is not null)
            throw new InvalidOperationException($"{root} has a parent: only roots can be given to a scene");
        root.Scene?.RootList.Remove(root);
        RootList.Add(root);
        root.EnterScene(this);
    }

    /// <summary>The first component of a type in the scene, depth first.</summary>
    public T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (var root in RootList)
            if (root.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    public override string ToString() => $"scene '{Name}'";
}
