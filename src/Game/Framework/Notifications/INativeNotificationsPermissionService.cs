namespace Orvat.Framework.Notifications;

public interface INativeNotificationsPermissionService
{
    bool IsPermissionGranted();

    /// <summary>Opens the system's settings for this game.</summary>
    void OpenPermissionSettings();
}
