using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Welcome;

/// <summary>Shows testers how a version ends that is too old.</summary>
public sealed class CheckSupportedVersionCheat : BaseCheatsPart
{
    [Cheat("Check supported version", "System/SystemMessages")]
    public void CheckSupportedVersion()
    {
        RemoteConfigProvider.StaticRemoteConfigOverride = new RemoteConfig { SupportedVersion = "999.999.999" };
        Scenes.Load(0).AsTask().Forget();
    }
}

/// <summary>The same window without a new start.</summary>
public sealed class CheckSupportedVersionCheats : BaseCheatsPartGeneric<ICheckSupportedVersionModule>
{
    [Cheat("Force Show Check Supported Version Window", "Tech/User/Version")]
    public void ForceShow() => Module.ShowWindow().Forget();
}
