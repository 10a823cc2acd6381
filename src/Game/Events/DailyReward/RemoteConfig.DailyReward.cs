using Orvat.DeveVudodad.DailyReward;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class RemoteConfig : IDailyRewardRemoteConfig
{
    bool IDailyRewardRemoteConfig.IsDailyRewardEnable => IsDailyRewardEnabled == true;
}
