namespace Orvat.HollinOfUsko.LocalPushNotifications;

/// <summary>Whether there are any notifications at all.</summary>
public interface INotificationsRemoteConfig
{
    bool IsEnable { get; }
}
