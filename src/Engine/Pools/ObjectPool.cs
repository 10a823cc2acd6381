using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Keeps instances of templates for further use, below an object that owns them. An instance in the pool exists and keeps
/// its fields; it is only switched off.
/// </summary>
public sealed class ObjectPool
{
    private static readonly Dictionary<string, ObjectPool> ByName = [];

    private readonly Dictionary<string, TemplatePool> _templates = [];

    public ObjectPool(string name, SceneObject owner)
    {
        Name = name;
        Owner = owner;
        Cradle = new SceneObject("Cradle", owner);
        Cradle.SetActive(false, "new instances sleep here until they are spawned");
        ByName.Add(name, this);
        owner.Destroyed += Destroy;
    }

    /// <summary>Makes the instances of all pools from a template and the parent that the new object must have.</summary>
    public static Func<SceneObject, SceneObject, SceneObject> Instantiate { get; set; } = InstantiatePlainly;

    public string Name { get; }

    public SceneObject Owner { get; }

    /// <summary>By the templates' names.</summary>
    public IReadOnlyDictionary<string, TemplatePool> Templates => _templates;

    /// <summary>An inactive parent, so that what is made ahead neither wakes nor is enabled.</summary>
    internal SceneObject Cradle { get; }

    public static ObjectPool? Find(string name) => ByName.GetValueOrDefault(name);

    public static SceneObject InstantiatePlainly(SceneObject template, SceneObject parent) => template.Create(parent);

    /// <summary>Begins to pool a template and makes the given number of instances ahead.</summary>
    public TemplatePool Add(SceneObject template, int preloadAmount = 0, float preloadBudget = 0)
    {
        var pool = new TemplatePool(this, template) { PreloadAmount = preloadAmount, PreloadBudget = preloadBudget };
        _templates.Add(template.Name, pool);
        pool.Preload();
        return pool;
    }

    /// <summary>Hands out an instance, at the template's own place unless told otherwise. An unknown template is pooled from now on.</summary>
    public SceneObject Spawn(SceneObject template, SceneObject? parent = null, Vector3? position = null)
    {
        var pool = _templates.GetValueOrDefault(template.Name) ?? Add(template);
        return pool.Spawn(parent ?? Owner, position ?? template.Transform.Position);
    }

    /// <summary>Switches an instance off until it is spawned again; false for one that the pool did not hand out.</summary>
    public bool TakeBack(SceneObject instance, SceneObject? parent = null) =>
        instance.Exists() && PoolOf(instance)?.TakeBack(instance, parent ?? Owner) == true;

    /// <summary>Leaves an instance to whoever has it: the pool will neither hand it out nor destroy it.</summary>
    public void Forget(SceneObject instance) => PoolOf(instance)?.Forget(instance);

    /// <summary>Ends the pooling of a template and destroys all its instances, those in play too.</summary>
    public void Remove(string templateName)
    {
        if (_templates.Remove(templateName, out var pool))
            pool.Destroy();
    }

    /// <summary>Ends the pool with all instances; its owner stays.</summary>
    public void Destroy()
    {
        if (Find(Name) != this)
            return;
        ByName.Remove(Name);
        Owner.Destroyed -= Destroy;
        foreach (var name in _templates.Keys.ToArray())
            Remove(name);
        Cradle.DestroyNow();
    }

    private TemplatePool? PoolOf(SceneObject instance) =>
        instance.Original is { } template && _templates.TryGetValue(template.Name, out var pool) ? pool : null;

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        ByName.Clear();
        Instantiate = InstantiatePlainly;
    });
}
