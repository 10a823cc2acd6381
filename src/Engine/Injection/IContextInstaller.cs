namespace Engine.Injection;

/// <summary>Binds services while a context builds its container, which injected the installer just before.</summary>
public interface IContextInstaller
{
    bool IsEnabled => true;

    void InstallBindings();
}
