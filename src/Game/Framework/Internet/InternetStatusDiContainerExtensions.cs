namespace Orvat.Framework;

public static class InternetStatusDiContainerExtensions
{
    public static Container BindInternetStatus(this Container container, IInternetStatusRemoteConfig remoteConfig)
    {
        container.Bind<IInternetStatus>().To<InternetStatus>();
        container.Bind<IInternetStatusRemoteConfig>().ToInstance(remoteConfig);
        return container;
    }
}
