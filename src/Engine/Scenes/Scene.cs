namespace Engine;

/// <summary>A set of object trees that come and go together.</summary>
public sealed class Scene
{
    internal Scene(string name, string path = "")
    {
        Name = name;
        Path = path;
    }

    public string Name { get; }

    /// <summary>The asset id of the file that the scene was read from.</summary>
    public string Path { get; }

    /// <summary>True from the moment its objects wake until the scene is unloaded.</summary>
    public bool IsLoaded { get; private set; }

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

    /// <summary>The first object at a path from the scene's root, active or not.</summary>
    public SceneObject? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var root in RootList)
            if (root.Name == name && (slash < 0 ? root : root.Find(path[(slash + 1)..])) is { } found)
                return found;
        return null;
    }

    public override string ToString() => $"scene '{Name}'";

    /// <summary>Wakes what was read, after those who prepare the scene saw it whole.</summary>
    internal void Begin(List<SceneObject> roots)
    {
        IsLoaded = true;
        var starters = roots.SelectMany(root => root.GetComponentsInChildren<ISceneStart>(includeInactive: true)).ToList();
        foreach (var starter in starters)
            starter.BeforeWake(this, roots);
        RootList.AddRange(roots);
        SceneObject.EnterTogether(roots, this);
        foreach (var starter in starters)
            starter.AfterWake(this);
    }

    internal void End()
    {
        IsLoaded = false;
        while (RootList.Count > 0)
            RootList[^1].DestroyNow();
    }
}
