namespace Orvat.Framework.Loader.Impl.LayeredContext;

/// <summary>The place of a layer in its context; each layer binds its own.</summary>
public readonly record struct LayerId(int value);

/// <summary>One container of a layered context, filled by the installers on the same object.</summary>
public class Layer : Component
{
    public Container CreateLayer(Container parentContainer)
    {
        var container = new Container(parentContainer);
        container.InstallManagers();
        ContextStart.Attempt(() => InstallBindings(container));
        container.Start();
        container.Bind<IKernel>().To<FrameworkKernel>();
        return container;
    }

    protected virtual void InstallBindings(Container container) => ContextStart.InstallFrom(SceneObject, container);
}

/// <summary>A layer that tools can build by itself.</summary>
public sealed class EditorMainContext : Layer, IEditorFrameworkContext
{
    public Container InitContainer(Container parentContainer) => CreateLayer(parentContainer);
}
