/*
 * Registers the streak with the container. BindWinStreak adds the resources, the module, the
 * analytics event and the cheats, while BindWinStreakM3 adds what a level needs. The two
 * installers only pass their authored asset on to these methods.
 */
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.WinStreak.Impl;

namespace Orvat.HollinOfUsko.WinStreak;

public static class WinStreakBindings
{
    public static void BindWinStreak(this Container container, IAssetReference<WinStreakResourceProvider> resources)
    {
        // The module and the cheats part both take the resource provider in their constructors, so
        // they depend on this binding.
        container.BindAsset(resources);
        container.BindAll<WinStreakModule>().Later();
        // The signal begins with From and the event with StepTime, so the two change places here.
        container.BindEvent<DlgWinStreakSignal>(signal => new DlgWinStreak(signal.StepTime, signal.From, signal.Exit));
        container.BindCheatsPart<WinStreakCheatsPart>();
    }

    /// <summary>For the scene of a level.</summary>
    public static void BindWinStreakM3(this Container container, IAssetReference<WinStreakMatch3Config> config)
    {
        container.BindAsset(config);
        container.Bind<WinStreakStartBonuses>();
        container.BindAll<WinStreakPinwheelProgressLostHandler>();
    }
}

public sealed class WinStreakInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<WinStreakResourceProvider> _resources = new();

    public override void InstallBindings() => Container.BindWinStreak(_resources);
}

public sealed class WinStreakM3Installer : SerializedAssetInstaller
{
    [Authored] private AssetReference<WinStreakMatch3Config> _config = new();

    public override void InstallBindings() => Container.BindWinStreakM3(_config);
}
