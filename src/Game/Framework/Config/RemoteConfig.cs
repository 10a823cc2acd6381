using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class RemoteConfig : IAnalyticsRemoteConfig;
