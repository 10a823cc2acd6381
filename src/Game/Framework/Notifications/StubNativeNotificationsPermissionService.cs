/*
 * Keeps the consent in memory only: refused at first, then granted for as long as this instance
 * lives.
 */
namespace Orvat.Framework.Notifications;

/// <summary>Counts opening the settings as consent.</summary>
public sealed class StubNativeNotificationsPermissionService : INativeNotificationsPermissionService
{
    private bool _isPermissionGranted;

    public bool IsPermissionGranted() => _isPermissionGranted;

    public void OpenPermissionSettings() => _isPermissionGranted = true;
}
