namespace Engine.Injection;

/// <summary>
/// Gives its object, with all below it, a container of its own under the one that creates it: a window with signals
/// that only the window hears.
/// </summary>
public sealed class ObjectContext : InjectionContext
{
    internal void Begin(Container outer) => Build(outer, [SceneObject], null);

    protected override void OnWake()
    {
        if (!HasContainer)
            Log.Error($"{this} was not created through a container, so its services are missing");
    }

    protected override void OnStart()
    {
        if (HasContainer)
            InitializeServices();
    }
}
