/*
 * Registers the mega pinwheel with the container. The installer passes its authored resources to
 * BindMegaPinwheel, which binds them as an asset, then the conversion and the module, whose order
 * matters. A DlgSuperColorOrbSignal becomes the analytics event DlgSuperColorOrb, and the cheats
 * drive the module's stage.
 */
using Orvat.DeveVudodad.MegaPinWheelModule.Impl;
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.MegaPinWheelModule;

public sealed class MegaPinwheelInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<MegaPinwheelDataProvider> _resources = new();

    public override void InstallBindings() => Container.BindMegaPinwheel(_resources);
}

public static class MegaPinwheelBindings
{
    public static void BindMegaPinwheel(this Container container, IAssetReference<MegaPinwheelDataProvider> resources)
    {
        container.BindAsset(resources);
        // In this order they begin.
        container.BindAll<MegaPinwheelConversion>().Later();
        container.BindAll<Impl.MegaPinwheelModule>().Later();
        // The signal and the event take their two values in opposite order, so keep them matched
        // by name here.
        container.BindEvent<DlgSuperColorOrbSignal>(signal => new DlgSuperColorOrb(signal.StepTime, signal.Exit));
        container.BindCheatsPart<MegaPinwheelCheatsPart>();
    }
}

/// <summary>The window that explains the stronger rainbow ball was left.</summary>
/// <param name="Exit">"close", "outside", "complete" or "unknown".</param>
/// <param name="StepTime">Whole seconds that it was open.</param>
public sealed record DlgSuperColorOrbSignal(string Exit, int StepTime);

/// <summary>
/// An exit reason added to the signal has to be listed in OneOf too.
/// </summary>
[Event("dlg_super_color_orb", Firebase = "exit step_time")]
public sealed record DlgSuperColorOrb(int StepTime, [OneOf("complete", "close", "outside", "unknown")] string Exit) : EventData;

public sealed class MegaPinwheelCheatsPart(MegaPinwheelDataProvider resources) : BaseCheatsPartGeneric<Impl.MegaPinwheelModule>
{
    /// <summary>
    /// Stage 0 counts as well, hence the + 1: a MaxStage of 3 gives four buttons, 0 to 3.
    /// </summary>
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
        Enumerable.Range(0, resources.MaxStage + 1).Select(stage => Button("Events/MegaPinwheel", $"Stage {stage}", () => Module.SetStage(stage)));
}
