/*
 * Registers with the hiders system, attaches to its slot and closes the diagonal ways around it.
 * Neighbours are looked up by position during setup, and missing ones are skipped. The system
 * later builds its columns from the slots of the registered hiders.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Makes its slot a hidden passage that chips fall straight through.</summary>
public sealed class SlotHider : BaseSlotModifier, INeedToBeSetup
{
    [Inject] private Slots _slots = null!;
    [Inject] private SlotHidersSystem _slotHidersSystem = null!;

    public Slot? LowerSlot { get; private set; }

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => OnSetup(slot);

    public void OnSetup(Slot? slot)
    {
        if (slot is null)
            return;
        _slotHidersSystem.AddSlotHider(this);
        SetContainer(slot);
        // Nothing falls aslant into the passage, out of it, or past it.
        Block(Side.TopLeft, Side.BottomRight);
        Block(Side.TopRight, Side.BottomLeft);
        slot.AddMovementBlockSide(Side.BottomLeft);
        slot.AddMovementBlockSide(Side.BottomRight);
        // A chip beside the passage could otherwise slip diagonally into the slot beneath it.
        Block(Side.Left, Side.BottomRight);
        Block(Side.Right, Side.BottomLeft);
        LowerSlot = GetNeighbour(Side.Bottom);
        // Without a slot below there is no way out, so the slot stays a real one.
        if (LowerSlot is not null)
            slot.IsImaginary = true;

        Slot? GetNeighbour(Side side) => _slots[slot.position + SideUtils.ToInt2(side)];
        void Block(Side neighbour, Side direction) => GetNeighbour(neighbour)?.AddMovementBlockSide(direction);
    }
}
