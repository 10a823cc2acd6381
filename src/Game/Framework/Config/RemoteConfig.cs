using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.AppTime.Impl;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class RemoteConfig : IAnalyticsRemoteConfig;

public sealed partial class AppTimeConfig : IAppTimeConfig
{
    string[] IAppTimeConfig.NtpHosts => [.. NtpHosts];
}

public sealed partial class InternetStatusRemoteConfig : IInternetStatusRemoteConfig;
