/*
 * Binds a chain in which each link is made from the one before: the authored ProtoConfig asset,
 * the ConfigProvider, the Config it returns and the PerformanceCheckConfig inside that.
 */
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds the game configuration.</summary>
public sealed class ConfigInstaller : ContextInstaller
{
    [Authored] private ProtoConfig _configAsset = null!;

    public override void InstallBindings()
    {
        Container.Bind<ProtoConfig>().ToInstance(_configAsset);
        Container.Bind<ConfigProvider>();
        Container.BindAll<Config>().ToGetter<ConfigProvider>(provider => provider.GetConfig());
        // A Config without this section yields a new PerformanceCheckConfig, so whoever asks for
        // one does not get null.
        Container.BindAll<PerformanceCheckConfig>().ToGetter<Config>(config => config.PerformanceCheckConfig ?? new PerformanceCheckConfig());
    }
}
