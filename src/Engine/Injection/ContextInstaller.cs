namespace Engine.Injection;

/// <summary>An installer that stands beside its context.</summary>
public abstract class ContextInstaller : Component, IContextInstaller
{
    public virtual bool IsEnabled => Enabled;

    [Inject]
    protected Container Container { get; private set; } = null!;

    public abstract void InstallBindings();
}
