/*
 * Enters its slot among the favoured ones of the FloorScatterer on either way of setup, and
 * withdraws it on being killed, before the base class does its part and only if it still has a
 * parent slot.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;

/// <summary>Makes its slot a favoured target for thrown floors.</summary>
public sealed class FloorScatteringPriorityImprover : BaseSlotModifier, INeedToBeSetup
{
    [Inject] private FloorScatterer _floorsScatterer = null!;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => OnSetup(slot);

    public void OnSetup(Slot slot) => _floorsScatterer.ImproveSlotPriority(slot);

    protected override void OnKill()
    {
        if (ParentSlot is { } slot)
            _floorsScatterer.RemoveSlotPriorityImprove(slot);
        base.OnKill();
    }
}
