using Orvat.HollinOfUsko.PushNotification.Impl;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class PushNotificationsConfig : IPushNotificationsConfig;
