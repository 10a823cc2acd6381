using Orvat.DeveVudodad.ReturnReward;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class RemoteConfig : IReturnRewardRemoteConfig
{
    bool IReturnRewardRemoteConfig.IsReturnRewardEnable => IsReturnRewardEnabled == true;
}
