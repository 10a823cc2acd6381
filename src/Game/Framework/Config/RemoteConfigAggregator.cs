using Orvat.Framework.Build;

namespace Orvat.HollinOfUsko.Configs.Impl;

/// <summary>The configurations that came with the program: each kind of build has its own.</summary>
public sealed class RemoteConfigAggregator : DataAsset
{
    [Authored] public ProtoRemoteConfig StagingRemoteConfig { get; private set; } = null!;

    [Authored] public ProtoRemoteConfig DevelopmentRemoteConfig { get; private set; } = null!;

    [Authored] public ProtoRemoteConfig ProductionRemoteConfig { get; private set; } = null!;

    public ProtoRemoteConfig GetRemoteConfig(RemoteEnvironment remoteEnvironment) => remoteEnvironment switch
    {
        RemoteEnvironment.staging => StagingRemoteConfig,
        RemoteEnvironment.development => DevelopmentRemoteConfig,
        RemoteEnvironment.production => ProductionRemoteConfig,
        _ => throw new ArgumentOutOfRangeException(nameof(remoteEnvironment), $"Unknown remote environment {remoteEnvironment}"),
    };
}
