using Orvat.DeveVudodad.Gifts;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class RemoteConfig : IGiftsRemoteConfig
{
    bool IGiftsRemoteConfig.IsGiftsEnabled => GiftsConfig?.IsEnabled == true;
}
