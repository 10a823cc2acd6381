using Orvat.HollinOfUsko.PushNotification.Impl;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class PushNotificationsConfig : IPushNotificationsConfig;

public sealed partial class NotificationsConfig : LocalPushNotifications.INotificationsRemoteConfig
{
    bool LocalPushNotifications.INotificationsRemoteConfig.IsEnable => Enable;
}
