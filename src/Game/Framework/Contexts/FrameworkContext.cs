namespace Orvat.Framework.Loader.Impl;

/// <summary>A context below the project's one, for its own object and all beneath it.</summary>
public class FrameworkContext : InjectionContext, IFrameworkContext
{
    [Authored] private ContainerSettings? _settings = null;

    private bool _isResolveInjector;

    public void Initialize()
    {
        if (_isResolveInjector)
            ContextStart.LogStarted(this);
        Container = new Container(ProjectContext.Current.Container);
        Container.Settings = _settings ?? new ContainerSettings();
        var components = new List<Component>();
        GetInjectableComponents(components);
        components.ForEach(Container.Queue);
        ContextStart.Attempt(() => InstallBindings(components));
        Container.Start();
        Container.InjectQueued();
        Container.Bind<IKernel>().To<FrameworkKernel>();
        Container.Bind<IInjector>().To<Injector>().OnMade((container, _) =>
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

    public IEnumerable<SceneObject> GetRootObjects() => [SceneObject];

    protected virtual void GetInjectableComponents(List<Component> components) =>
        components.AddRange(SceneObject.GetComponentsInChildren<Component>(includeInactive: true).Where(component => component != this));

    protected virtual void InstallBindings(List<Component> components)
    {
        Container.DefaultParent = SceneObject;
        Container.Bind<FrameworkContext>(typeof(InjectionContext), typeof(IFrameworkContext), typeof(FrameworkContext)).ToInstance(this);
        Container.InstallManagers();
        Install(Container);
    }

    protected override void OnWake() => SceneObject.KeepAcrossScenes();
}
