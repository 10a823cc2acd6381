using Engine;
using Engine.Injection;

namespace Tests.Context.Scripts;

/// <summary>Starts the scene's services before anything else in the scene wakes. It belongs beside the scene's context.</summary>
public sealed class KernelForceInitializer : Component
{
    [Inject] private Container _container = null!;

    protected override void OnWake() => _container.Resolve<InitializableManager>().Initialize();
}
