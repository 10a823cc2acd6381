namespace Engine.Injection;

/// <summary>
/// Owns a container and fills it through installers: first those on its own object in their order, then the listed ones,
/// which may be components elsewhere, data assets or records.
/// </summary>
public abstract class InjectionContext : Component
{
    private Container? _container;

    public Container Container
    {
        get => _container ?? throw new InvalidOperationException($"{this} has no container yet");
        protected set => _container = value;
    }

    public bool HasContainer => _container is not null;

    [Authored]
    public List<IContextInstaller> Installers { get; set; } = [];

    /// <summary>Whether services that were bound for later wait for a <see cref="SecondWave"/>.</summary>
    [Authored]
    public bool HasSecondWave { get; set; }

    /// <summary>Builds the container, starts it and injects the trees, before anything in them wakes.</summary>
    protected void Build(Container parent, IReadOnlyList<SceneObject> trees, Scene? scene)
    {
        _container = new Container(parent) { DefaultScene = scene };
        // Only then has everyone below the context cleaned up, for which they may need its services.
        Destroyed += End;
        _container.Bind<InjectionContext>().ToInstance(this);
        _container.InstallManagers();
        foreach (var tree in trees)
            _container.QueueTree(tree);
        Install(_container);
        if (HasSecondWave)
            _container.InstallSecondWave();
        _container.Start();
        // Made before anything wakes, so that they hear all that happens from then on.
        _container.Resolve<InitializableManager>();
        _container.Resolve<DisposableManager>();
        _container.InjectQueued();
    }

    protected void InitializeServices() => Container.Resolve<InitializableManager>().Initialize();

    protected void Install(Container container)
    {
        foreach (var installer in SceneObject.GetComponents<IContextInstaller>().Concat(Installers))
            Guarded.Run(() =>
            {
                container.Inject(installer);
                if (installer.IsEnabled)
                    installer.InstallBindings();
            });
    }

    /// <summary>Ends the services.</summary>
    protected virtual void End() => Container.Dispose();
}
