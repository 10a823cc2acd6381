namespace Orvat.Framework.Loader.Impl.LayeredContext;

public sealed class EditorMainContext : Layer, IEditorFrameworkContext
{
    public Container InitContainer(Container parentContainer) => CreateLayer(parentContainer);
}
