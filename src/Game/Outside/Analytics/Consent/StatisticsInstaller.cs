using Orvat.Framework.Loader.Impl;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>The player is asked before the game itself is there.</summary>
public sealed class StatisticsInstaller : SerializedAssetInstaller
{
    public override void InstallBindings() => Container.Bind<Statistics>();
}
