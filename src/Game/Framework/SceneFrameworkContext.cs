namespace Orvat.Framework;

/// <summary>Offers the container of the scene context beside it to all that inject themselves.</summary>
public sealed class SceneFrameworkContext : Component
{
    private Container? _container;

    protected override void OnWake()
    {
        _container = SceneObject.RequireComponent<SceneContext>().Container;
        OrvatFramework.Container = _container;
    }

    protected override void OnDestroy()
    {
        // A newer scene may have put its own container there.
        if (OrvatFramework.Container == _container)
            OrvatFramework.Container = null;
    }
}
