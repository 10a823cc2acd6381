/*
 * Pairs a notification's content with a delay held apart from the content's own.
 */
namespace Orvat.Framework.Notifications;

public interface ILocalNotification
{
    ILocalNotificationData NotificationData { get; }

    int DelayInSeconds { get; }
}
