namespace Orvat.Framework.Loader.Impl;

/// <summary>A context that stands alone: it sees nothing of the project's one. The installers on its object fill it.</summary>
public sealed class SimpleFrameworkContext : Component, IFrameworkContext
{
    [Authored] private ContainerSettings? _settings = null;

    private bool _isResolveInjector;
    private Container? _container;

    public Container Container => _container ?? throw new InvalidOperationException($"{this} is not initialised");

    public void Initialize()
    {
        if (_isResolveInjector)
            ContextStart.LogStarted(this);
        _container = new Container(Container.Root) { Settings = _settings ?? new ContainerSettings() };
        ContextStart.Attempt(InstallBindings);
        _container.Start();
        _container.InstallManagers();
        _container.BindAll<FrameworkKernel>();
        _container.Bind<IInjector>().To<Injector>().OnMade((container, _) =>
        {
            _isResolveInjector = true;
            ContextStart.Ensure(container.Resolve<IKernel>());
        });
    }

    public void Dispose()
    {
        if (_isResolveInjector)
            Container.Resolve<IKernel>().Dispose();
        SceneObject.Destroy();
    }

    protected override void OnWake() => SceneObject.KeepAcrossScenes();

    private void InstallBindings()
    {
        Container.DefaultParent = SceneObject;
        Container.Bind<IFrameworkContext>().ToInstance(this);
        Container.InstallSignalBus();
        ContextStart.InstallFrom(SceneObject, Container);
    }
}
