using Orvat.Framework.Cheats.Impl;

namespace Orvat.Framework.Cheats;

public static class CheatsBindings
{
    /// <summary>Binds the testers' panel, or what stands in for it where it has no resources.</summary>
    public static Container BindCheats(this Container container, CheatsResourcesProvider? resources)
    {
        container.DeclareSignal<OnCheatsEnabledSignal>(mayBeUnheard: true);
        if (resources is null)
        {
            container.BindAll<Mock.Module>();
            return container;
        }
        container.BindAll<CheatsModule>();
        container.BindAll<CheatsResourcesProvider>().ToInstance(resources);
        container.BindAll<CheatTreeModel>();
        container.BindAll<CheatsHotKeysListener>();
        // By then all pages have announced themselves.
        container.SetOrder<CheatTreeModel>(1);
        return container;
    }

    /// <summary>Adds the page of a feature, where there is a panel.</summary>
    public static Container BindCheatsPart<T>(this Container container) where T : IBaseCheatsPart
    {
        if (container.HasBinding<CheatsModule>())
            container.BindAll<T>();
        return container;
    }
}
