namespace Orvat.Framework.Notifications;

/// <summary>Messages that the system shows to players while the game is closed.</summary>
public interface INativeNotificationsService
{
    /// <summary>Gives the id by which it can be cancelled.</summary>
    string SetNotification(ChannelId channel, DateTime localTime, string title, string body);

    void CancelNotification(string id);

    void CancelAllNotifications();
}
