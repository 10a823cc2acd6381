using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Answers a press on the slot of a floor, as long as nothing but a plain chip lies on it.</summary>
public sealed class FloorPressPlayer : BaseModularMechanicLogic
{
    [Inject] private Content _content = null!;
    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private ISound _sound = null!;
    [Authored] private IEffect? _pressEffect = null;
    [Authored] private ISoundData? _pressSound = null;

    protected override void OnContentSetupFinished(Slot slot) => Subscribe();

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info) => Subscribe();

    protected override void OnContentKillingStarted() => _match3SceneSubmodule.OnSlotPress -= OnSlotPress;

    protected override void OnDestroy()
    {
        _match3SceneSubmodule.OnSlotPress -= OnSlotPress;
        base.OnDestroy();
    }

    private void Subscribe()
    {
        _match3SceneSubmodule.OnSlotPress -= OnSlotPress;
        _match3SceneSubmodule.OnSlotPress += OnSlotPress;
    }

    private void OnSlotPress(Slot slot)
    {
        if (slot != SlotContent!.ParentSlot || slot is not { OverBlockContent: null, Block: null, Chip: null or IDefaultChip })
            return;
        _content.EmitEffectAndPlay(_pressEffect, slot.Transform);
        _sound.PlaySound(_pressSound);
    }
}
