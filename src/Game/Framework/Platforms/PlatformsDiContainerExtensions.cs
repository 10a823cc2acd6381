namespace Orvat.Framework.Platforms;

public static class PlatformsDiContainerExtensions
{
    public static Container BindPlatforms(this Container container)
    {
        container.Bind<IDeviceId>().To<DeviceId>();
        container.Bind<IScreenDataInitializer>().To<BaseScreenDataInitializer>();
        return container;
    }
}
