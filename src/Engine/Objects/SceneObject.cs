using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A named node of a scene's tree. What it is and does comes from its components.</summary>
public sealed class SceneObject : EngineObject
{
    private readonly List<Component> _components = [];
    private readonly List<SceneObject> _children = [];
    private string _name;
    private bool _isDying;

    /// <summary>Creates an object that lives at once: in <paramref name="parent"/>, or else in the active scene.</summary>
    public SceneObject(string name, SceneObject? parent = null, bool isRect = false)
        : this(name, isRect ? new RectTransform() : new Transform())
    {
        if (parent is not null)
            SetParent(parent, ParentMode.KeepLocal);
        else
            Scenes.Active.Add(this);
    }

    private SceneObject(string name, Transform transform)
    {
        _name = name;
        Transform = transform;
        Attach(transform);
    }

    public string Name
    {
        get => _name;
        set => _name = value;
    }

    public string Tag { get; set; } = "";

    /// <summary>A name that groups objects for picking, such as "uiShadow".</summary>
    public string Layer { get; set; } = "";

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The scene the object lives in; none for a template and for what is being built.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>The object's own switch. It runs only when all its ancestors are switched on as well.</summary>
    public bool IsActiveSelf { get; private set; } = true;

    public bool IsActive { get; private set; }

    /// <summary>Why the object was switched off, where the engine or a missing service did it.</summary>
    public string? InactiveReason { get; private set; }

    /// <summary>The authored tree from which this object was copied, if any.</summary>
    public SceneObject? Original { get; internal set; }

    /// <summary>True for an authored tree that is only read and copied: nothing in it ever wakes.</summary>
    public bool IsTemplate => Scene is null;

    public SceneObject Root => Parent?.Root ?? this;

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            ThrowIfDestroyed();
            if (Siblings is not { } siblings)
                return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Transform.NotifyOrderChanged();
        }
    }

    protected override string DebugName => $"scene object '{Path}'";

    /// <summary>The names from the root down to this object, joined by "/".</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    private List<SceneObject>? Siblings => Parent?._children ?? Scene?.RootList;

    /// <summary>Builds an object that lives nowhere yet, for template readers.</summary>
    public static SceneObject CreateDormant(string name, bool isRect = false, SceneObject? parent = null)
    {
        var created = new SceneObject(name, isRect ? new RectTransform() : new Transform());
        if (parent is not null)
        {
            created.Parent = parent;
            parent._children.Add(created);
            created.Transform.NotifyParentChanged();
        }
        return created;
    }

    public void SetActive(bool isActive, string? reason = null)
    {
        ThrowIfDestroyed();
        InactiveReason = isActive ? null : reason;
        if (IsActiveSelf == isActive)
            return;
        IsActiveSelf = isActive;
        RefreshActive();
    }

    public void SetParent(SceneObject? parent, ParentMode mode = ParentMode.KeepWorld)
    {
        ThrowIfDestroyed();
        parent?.ThrowIfDestroyed();
        for (var ancestor = parent; ancestor is not null; ancestor = ancestor.Parent)
            if (ancestor == this)
                throw new InvalidOperationException($"{this} cannot become a child of its own descendant {parent}");

        var placement = mode == ParentMode.KeepWorld ? Transform.CaptureWorld() : default;
        if (Parent != parent || (parent is null && Scene is null))
        {
            Siblings?.Remove(this);
            Parent = parent;
            if (parent is null)
                (Scene ?? Scenes.Active).RootList.Add(this);
            else
                parent._children.Add(this);
        }
        Transform.NotifyParentChanged();
        if (mode == ParentMode.KeepWorld)
            Transform.RestoreWorld(placement);
        else if (mode == ParentMode.Reset)
            Transform.ResetLocal();
        EnterScene(parent is null ? Scene ?? Scenes.Active : parent.Scene);
    }

    /// <summary>Lifts the object out of its scene, so that it outlives the scene's unloading.</summary>
    public void KeepAcrossScenes()
    {
        SetParent(null);
        Scenes.Persistent.Add(this);
    }

    public T AddComponent<T>() where T : Component => (T)AddComponent(typeof(T));

    /// <summary>Adds a component, which <paramref name="beforeWake"/> sees before it wakes.</summary>
    public Component AddComponent(Type type, Action<Component>? beforeWake = null)
    {
        ThrowIfDestroyed();
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        Attach(component);
        beforeWake?.Invoke(component);
        if (IsActive)
            component.RefreshRunning();
        return component;
    }

    public T? GetComponent<T>() where T : class
    {
        ThrowIfDestroyed();
        foreach (var component in _components)
            if (component is T found && !component.IsDestroyed)
                return found;
        return null;
    }

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class =>
        (component = GetComponent<T>()) is not null;

    public T RequireComponent<T>() where T : class =>
        GetComponent<T>() ?? throw new InvalidOperationException($"{this} has no {typeof(T).Name}");

    /// <summary>All components of a type or interface on this object, in component order.</summary>
    public List<T> GetComponents<T>() where T : class
    {
        ThrowIfDestroyed();
        var found = new List<T>();
        foreach (var component in _components)
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        return found;
    }

    /// <summary>The first match on this object or its nearest ancestor.</summary>
    public T? GetComponentInParents<T>() where T : class
    {
        for (var ancestor = this; ancestor is not null; ancestor = ancestor.Parent)
            if (ancestor.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    public bool IsAtOrBelow(SceneObject other)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at == other)
                return true;
        return false;
    }

    /// <summary>The first match on this object or below it, depth first.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && Scene is not null && !IsActive)
            return null;
        if (GetComponent<T>() is { } own)
            return own;
        foreach (var child in _children)
            if (child.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>All matches on this object and below it, depth first.</summary>
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        ThrowIfDestroyed();
        var found = new List<T>();
        Collect(this);
        return found;

        void Collect(SceneObject at)
        {
            if (!includeInactive && at.Scene is not null && !at.IsActive)
                return;
            foreach (var component in at._components)
                if (component is T match && !component.IsDestroyed)
                    found.Add(match);
            foreach (var child in at._children)
                Collect(child);
        }
    }

    /// <summary>A descendant by its "/"-joined path of names; one name finds a child.</summary>
    public SceneObject? Find(string path)
    {
        ThrowIfDestroyed();
        var current = this;
        foreach (var name in path.Split('/'))
        {
            current = current._children.Find(child => child.Name == name);
            if (current is null)
                return null;
        }
        return current;
    }

    /// <summary>This object and everything below it, depth first.</summary>
    public IEnumerable<SceneObject> Walk()
    {
        yield return this;
        foreach (var child in _children)
            foreach (var descendant in child.Walk())
                yield return descendant;
    }

    /// <summary>Destroys the object at the end of the frame; until then it exists.</summary>
    public void Destroy()
    {
        if (!IsDestroyed)
            Lifecycle.DestroyAtFrameEnd(this);
    }

    /// <summary>Destroys the object and all below it before the call returns.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed || _isDying)
            return;
        _isDying = true;
        var wasActive = IsActiveSelf;
        IsActiveSelf = false;
        if (wasActive)
            RefreshActive();
        // All of the tree still exists while its components clean up.
        EndLife();
        MarkTreeDestroyed();
        Siblings?.Remove(this);
    }

    /// <summary>Gives a finished tree to a scene; whatever is active in it wakes before the call returns.</summary>
    internal void EnterScene(Scene? scene)
    {
        SetScene(scene);
        RefreshActive();
    }

    /// <summary>Brings several finished trees to life: each sees the others active when it wakes.</summary>
    internal static void EnterTogether(List<SceneObject> roots, Scene scene)
    {
        foreach (var root in roots)
        {
            root.SetScene(scene);
            root.SettleActive();
        }
        foreach (var root in roots)
            root.RefreshComponents();
    }

    internal void Attach(Component component)
    {
        component.AttachTo(this);
        _components.Add(component);
    }

    internal void Detach(Component component) => _components.Remove(component);

    private void SetScene(Scene? scene)
    {
        Scene = scene;
        foreach (var child in _children)
            child.SetScene(scene);
    }

    /// <summary>First settles who is active in the whole tree, then tells the components, so that each sees the final state.</summary>
    private void RefreshActive()
    {
        var wasActive = IsActive;
        SettleActive();
        if (IsActive != wasActive)
            RefreshComponents();
    }

    private void SettleActive()
    {
        var isActive = Scene is not null && IsActiveSelf && (Parent is null || Parent.IsActive);
        IsActive = isActive;
        foreach (var child in _children)
            child.SettleActive();
    }

    private void RefreshComponents()
    {
        // Handlers may add, move or destroy components and children while this runs. Whoever is up to date does nothing,
        // so a list that changed is gone through again.
        for (var i = 0; i < _components.Count; i++)
        {
            var component = _components[i];
            component.RefreshRunning();
            if (i >= _components.Count || _components[i] != component)
                i = -1;
        }
        for (var i = 0; i < _children.Count; i++)
        {
            var child = _children[i];
            child.RefreshComponents();
            if (i >= _children.Count || _children[i] != child)
                i = -1;
        }
    }

    private void EndLife()
    {
        foreach (var component in _components.ToArray())
            component.EndLife();
        foreach (var child in _children.ToArray())
            child.EndLife();
    }

    private void MarkTreeDestroyed()
    {
        foreach (var child in _children)
            child.MarkTreeDestroyed();
        foreach (var component in _components)
            component.MarkDestroyed();
        MarkDestroyed();
    }
}
