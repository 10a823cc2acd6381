/*
 * Turns each request into a log line and schedules nothing, while the permission class keeps its
 * consent in a field. The two share no state.
 */
namespace Orvat.Framework.Notifications;

/// <summary>Stands in where the system shows no messages: the log tells of them.</summary>
public sealed class StubNativeNotificationsService : INativeNotificationsService
{
    private const string Tag = "#StubNativeNotificationsService# ";

    public string SetNotification(ChannelId channel, DateTime localTime, string title, string body)
    {
        // Only channel and title count: Default with "Hi" gives "Default#Hi" whatever the time or
        // body, so messages of the same title share an id.
        var id = $"{channel}#{title}";
        Log.Info($"{Tag}Schedule time: {localTime} title: {title} id: {id}");
        return id;
    }

    public void CancelNotification(string id) => Log.Info($"{Tag}CancelNotification {id}");

    public void CancelAllNotifications() => Log.Info($"{Tag}CancelAllNotifications (stub: no platform queue to clear).");
}

/// <summary>Counts opening the settings as consent.</summary>
public sealed class StubNativeNotificationsPermissionService : INativeNotificationsPermissionService
{
    private bool _isPermissionGranted;

    /// <summary>
    /// Does not follow the consent: it stays false after permission was granted.
    /// </summary>
    public bool IsPossible => false;

    public bool IsPermissionGranted() => _isPermissionGranted;

    public void OpenPermissionSettings() => _isPermissionGranted = true;
}
