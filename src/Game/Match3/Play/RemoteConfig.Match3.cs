using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class RemoteConfig : IContentRemoteConfig
{
    bool IContentRemoteConfig.NeedPreloadPoolsByRoutine => PreloadPoolsOverFrames == true;
}
