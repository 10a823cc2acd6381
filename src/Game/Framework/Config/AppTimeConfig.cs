using Orvat.Framework.AppTime.Impl;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class AppTimeConfig : IAppTimeConfig
{
    string[] IAppTimeConfig.NtpHosts => [.. NtpHosts];
}
