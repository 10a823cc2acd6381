using Orvat.Framework.Scenes.Impl;

namespace Orvat.Framework.Scenes;

public static class ScenesBindings
{
    public static Container BindScenesModule(this Container container, ScenesResourcesProvider? provider)
    {
        container.BindAll<ScenesModule>();
        container.Bind<ScenesResourcesProvider>().ToInstance(provider);
        return container;
    }
}
