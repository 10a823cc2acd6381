namespace Engine.Injection;

/// <summary>Makes all initialisable services of its container when it is made itself, and initialises them once.</summary>
public sealed class InitializableManager
{
    private readonly Container _container;
    private bool _isDone;

    public InitializableManager(Container container)
    {
        _container = container;
        container.MakeOwn<IInitializable>();
    }

    public void Initialize()
    {
        if (_isDone)
            return;
        _isDone = true;
        // Some that were to wait may have been needed since.
        _container.MakeOwn<IInitializable>();
        var services = _container.MadeOwn<IInitializable>();
        _container.SecondWave?.EndStart();
        foreach (var service in services)
            Guarded.Run(service.Initialize);
    }
}
