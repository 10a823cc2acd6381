using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lights up the chip under the mouse that the player could move, and frames the one that is held. With a booster in hand it frames any slot.</summary>
public sealed class SlotUnderPointer : FrameworkBehaviour<IMatch3Scene>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private BaseMatch3SceneSubmodule _match3SceneSubmodule = null!;

    [Authored] private ControlAssistant _controls = null!;
    [Authored] private SceneObject _glow = null!;

    /// <summary>Lies behind the chip. While a hint moves that, its empty place doesn't shine.</summary>
    [Authored] private SceneObject _light = null!;
    [Authored] private SceneObject _frame = null!;

    /// <summary>Stands over whatever lies in the slot.</summary>
    [Authored] private SceneObject _aim = null!;

    protected override void OnLateUpdate()
    {
        var rule = _controls.IsControl() && !_controls.IsOverUI() ? _sessionInfoModule.CurrentSessionInfo?.rule.OrNone() : null;
        var isAiming = _match3SceneSubmodule.IsBoosterSelected;
        Show(_aim, isAiming ? rule?.FindSlotToTap(_controls.PointedPlace) : null);
        var held = isAiming ? null : rule?.HeldSlot;
        Show(_frame, held);
        var pointed = held is null && !isAiming ? rule?.FindSlotToHold(_controls.PointedPlace) : null;
        Show(_glow, pointed);
        if (pointed?.Chip is { } chip)
            _light.Transform.Position = chip.Transform.Position;
    }

    private static void Show(SceneObject mark, Slot? slot)
    {
        mark.SetActive(slot is not null);
        if (slot is not null)
            mark.Transform.Position = slot.Transform.Position;
    }
}
