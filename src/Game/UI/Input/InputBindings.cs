using Orvat.Framework.InputModule.Impl;

namespace Orvat.Framework.InputModule;

public static class InputBindings
{
    /// <summary>Binds input, which needs the interface and a tracker beside it.</summary>
    public static void BindInput(this Container container, InputResourcesProvider resources)
    {
        container.Bind<InputResourcesProvider>().ToInstance(resources);
        container.BindAll<Impl.InputModule>().NonLazy();
    }

    public static void BindDraggableCamera(this Container container) => container.BindAll<DraggableCameraModule>();
}
