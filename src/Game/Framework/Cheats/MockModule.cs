/*
 * Lets code that depends on ICheats run without a panel. Each method only logs a warning, so
 * announced pages are dropped, and the four properties start as false, though callers may still
 * set them.
 */
using R3;

namespace Orvat.Framework.Cheats.Mock;

/// <summary>Stands in for the testers' panel where there is none.</summary>
public sealed class Module : ICheats
{
    public ReactiveProperty<bool> IsWindowVisible { get; } = new(false);

    public ReactiveProperty<bool> IsCheatsButtonActive { get; } = new(false);

    public ReactiveProperty<bool> IsCheatsButtonVisible { get; } = new(false);

    public ReactiveProperty<bool> IsCheatsComponentsVisible { get; } = new(false);

    public void InvokeBindCheatPart(IBaseCheatsPart part) => Warn();

    public void InvokeUnbindCheatPart(IBaseCheatsPart part) => Warn();

    public void HideCheatsPanel() => Warn();

    public void RebuildCheatsPanelView() => Warn();

    private static void Warn() => Log.Warning("Cheats module mock usage!");
}
