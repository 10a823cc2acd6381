namespace Engine.Injection;

/// <summary>
/// Gives its scene a container: built before anything in the scene wakes, initialised once all of it woke, ended with it.
/// The context belongs on the scene's first object, so that its services outlive the rest.
/// </summary>
public sealed class SceneContext : InjectionContext, ISceneStart
{
    /// <summary>The newest one that lives.</summary>
    public static SceneContext? Latest => Registry.Latest;

    /// <summary>The name under which later scenes find this context as their parent.</summary>
    [Authored]
    public string Contract { get; set; } = "";

    /// <summary>The <see cref="Contract"/> of the context above; the project's context where there is none.</summary>
    [Authored]
    public string ParentContract { get; set; } = "";

    private static SceneContextRegistry Registry => Container.Root.Resolve<SceneContextRegistry>();

    public void BeforeWake(Scene scene, IReadOnlyList<SceneObject> roots)
    {
        var parent = ParentContract.Length == 0 ? ProjectContext.Current.Container : Registry.Require(ParentContract).Container;
        Registry.Add(this, scene);
        Build(parent, roots, scene);
    }

    public void AfterWake(Scene scene) => InitializeServices();

    protected override void End()
    {
        base.End();
        Registry.Remove(this);
    }
}
