using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Makes its slot a hidden passage that chips fall straight through.</summary>
public sealed class SlotHider : BaseSlotModifier, INeedToBeSetup
{
    [Inject] private Slots _slots = null!;
    [Inject] private SlotHidersSystem _slotHidersSystem = null!;

    public Slot? LowerSlot { get; private set; }

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => OnSetup(slot);

    public void OnSetup(Slot slot) => throw new NotImplementedException();
}
