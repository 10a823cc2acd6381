/*
 * Carries what a notification shows, whether it is enabled, and its delay.
 */
namespace Orvat.Framework.Notifications;

public interface ILocalNotificationData
{
    bool IsEnabled { get; }

    string Title { get; }

    string Body { get; }

    int DelayInSeconds { get; }

    Color SmallIconColor { get; }
}
