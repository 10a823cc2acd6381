using R3;

namespace Orvat.Framework.Cheats;

/// <summary>The debug panel, to which every module may add entries.</summary>
public interface ICheats : IModule
{
    ReactiveProperty<bool> IsWindowVisible { get; }

    ReactiveProperty<bool> IsCheatsButtonActive { get; }

    ReactiveProperty<bool> IsCheatsButtonVisible { get; }

    ReactiveProperty<bool> IsCheatsComponentsVisible { get; }

    void InvokeBindCheatPart(IBaseCheatsPart part);

    void InvokeUnbindCheatPart(IBaseCheatsPart part);

    void HideCheatsPanel();

    void RebuildCheatsPanelView();
}
