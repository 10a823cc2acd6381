namespace Orvat.Framework.Notifications;

public interface INotifications
{
    void AddLocalNotificationToSchedule(ILocalNotification notification);

    void ShowPermissionRequestDialog();
}
