namespace Orvat.Framework.Loader.Impl.LayeredContext;

/// <summary>
/// A chain of containers, the lowest first, which can be built anew from any layer upwards while the ones below
/// and their services go on.
/// </summary>
public sealed class MainContext : Component, IFrameworkContext
{
    [Authored] private ContainerSettings? _settings = null;
    [Authored] private List<Layer> _layers = [];

    private Injector? _injector;
    private Container?[] _containers = [];
    private Container _rootContainer = null!;

    /// <summary>The highest layer.</summary>
    public Container Container => _containers[^1]!;

    public int LayersLength => _containers.Length;

    public void Initialize()
    {
        if (_injector is not null)
            ContextStart.LogStarted(this);
        _rootContainer = new Container(Container.Root) { Settings = _settings ?? new ContainerSettings() };
        ContextStart.Attempt(() => InstallBindings(_rootContainer));
        _rootContainer.InstallManagers();
        _containers = new Container?[_layers.Count];
        InitLayers(0);
        _rootContainer.Bind<MainContext>().ToInstance(this);
        _rootContainer.Bind<IInjector>().To<Injector>().OnMade((_, injector) =>
        {
            _injector = (Injector)injector;
            _injector.Container = Container;
            Container.ResolveAll<IKernel>().ForEach(ContextStart.Ensure);
        });
    }

    public void InitLayers(int layerId)
    {
        var parent = Below(layerId);
        for (var i = Math.Max(layerId, 0); i < _layers.Count; i++)
        {
            try
            {
                var container = _layers[i].CreateLayer(parent);
                container.Bind<LayerId>().ToInstance(new LayerId(i));
                parent = container;
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
            _containers[i] = parent;
        }
    }

    public void ReloadLayers(Layer layer)
    {
        var index = _layers.IndexOf(layer);
        if (index < 0)
            Log.Error($"Layer {layer.SceneObject.Name} not found");
        else
            ReloadLayers(index);
    }

    /// <summary>Ends the layers from that one upwards and builds them anew; <see cref="ForceInitLayers"/> then starts them.</summary>
    public void ReloadLayers(int index)
    {
        for (var i = index; i < _containers.Length; i++)
        {
            // A layer that could not be built shares the container below, whose services go on.
            if (_containers[i] is { } container && container != Below(index))
                ContextStart.Attempt(() => container.Resolve<IKernel>().Dispose());
            _containers[i] = null;
        }
        InitLayers(index);
    }

    /// <summary>Builds the layers after that one anew.</summary>
    public void ReloadLayers(LayerId layerId) => ReloadLayers(layerId.value + 1);

    public void ForceInitLayers(int layerId)
    {
        if (_injector is not null)
            _injector.Container = Container;
        for (var i = layerId; i < _containers.Length; i++)
            _containers[i]!.Resolve<IKernel>().Initialize();
    }

    public void Dispose()
    {
        if (_injector is not null)
            foreach (var kernel in Container.ResolveAll<IKernel>())
                if (kernel.IsInitiated)
                    kernel.Dispose();
        SceneObject.Destroy();
    }

    protected override void OnWake() => SceneObject.KeepAcrossScenes();

    private Container Below(int layerId) => layerId < 1 ? _rootContainer : _containers[layerId - 1]!;

    private void InstallBindings(Container container)
    {
        container.DefaultParent = SceneObject;
        container.Bind<IFrameworkContext>().ToInstance(this);
    }
}
