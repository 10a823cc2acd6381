using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The part of the field that a lesson leaves light.</summary>
public sealed class TutorialTilemapMaskRenderer : UskoTilemapSlotRenderer
{
    public void SetSlot(Slot slot) => AddSlotToPosition(slot.position);

    public void ClearSlot(Slot slot) => RemoveSlotToPosition(slot.position);

    /// <summary>A mask without a slot has nothing to give back.</summary>
    public void ClearSlot()
    {
    }
}
