namespace Orvat.Framework.Notifications;

public static class NotificationsBindings
{
    /// <summary>A desktop has no queue for messages of a closed program.</summary>
    public static void BindNativeNotifications(this Container container)
    {
        container.Bind<INativeNotificationsService>().To<StubNativeNotificationsService>();
        container.Bind<INativeNotificationsPermissionService>().To<StubNativeNotificationsPermissionService>();
    }
}
