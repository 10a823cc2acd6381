namespace Orvat.Framework.Notifications;

/// <summary>Messages that the program itself wants to have shown later.</summary>
public interface INotifications
{
    void AddLocalNotificationToSchedule(ILocalNotification notification);

    void ShowPermissionRequestDialog();
}

public interface ILocalNotification
{
    ILocalNotificationData NotificationData { get; }

    int DelayInSeconds { get; }
}

public interface ILocalNotificationData
{
    bool IsEnabled { get; }

    string Title { get; }

    string Body { get; }

    int DelayInSeconds { get; }

    Color SmallIconColor { get; }
}

public enum ChannelId
{
    Default = 0,
}

/// <summary>Which message to show, and after how long.</summary>
public sealed class PushNotificationData
{
    [Authored] private string _templateId = "";

    public string TemplateId => _templateId;

    public int Delay { get; set; }
}

/// <summary>Messages that the system shows to players who look at something else.</summary>
public interface INativeNotificationsService
{
    /// <summary>Gives the id by which it can be cancelled.</summary>
    string SetNotification(ChannelId channel, DateTime localTime, string title, string body);

    void CancelNotification(string id);

    void CancelAllNotifications();
}

public interface INativeNotificationsPermissionService
{
    /// <summary>Whether this system shows any. Where it doesn't, nobody is asked.</summary>
    bool IsPossible { get; }

    bool IsPermissionGranted();

    /// <summary>Turns the player's answer over at once: a desktop has no settings for a program that isn't installed.</summary>
    void OpenPermissionSettings();
}
