using Orvat.DeveVudodad.Ads;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class ApplovinAdsConfig : IApplovinRemoteConfig
{
    /// <summary>Every other platform goes by the first unit.</summary>
    string IApplovinRemoteConfig.RewardedUnitId => RewardedUnitIdAndroid;

    IReadOnlyList<string> IApplovinRemoteConfig.TestDevices => TestDevices;
}
