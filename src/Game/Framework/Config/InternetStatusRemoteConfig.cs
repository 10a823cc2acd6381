using Orvat.Framework;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class InternetStatusRemoteConfig : IInternetStatusRemoteConfig;
