/*
 * Registers the default platform services in a container. BindPlatforms covers device id, screen
 * data, disc space and the analytics logger, but not storage, which has its own method. Both
 * return the container they were given, so calls can be chained.
 */
using Orvat.Framework.Analytics;
using Orvat.Framework.Data;
using Orvat.HollinOfUsko.Utils;

namespace Orvat.Framework.Platforms;

public static class PlatformsDiContainerExtensions
{
    /// <summary>Needs the logger module.</summary>
    public static Container BindPlatforms(this Container container)
    {
        container.Bind<IDeviceId>().To<DeviceId>();
        container.Bind<IScreenDataInitializer>().To<BaseScreenDataInitializer>();
        container.Bind<IDiscSpaceUtils>().To<DiscSpaceUtils>();
        container.BindAnalyticsLogger();
        return container;
    }
}

public static class PersistentStorageDiContainerExtensions
{
    public static Container BindPersistentStorage(this Container container)
    {
        container.Bind<IPersistentStorage>().To<DefaultPersistentStorage>();
        return container;
    }
}
