/*
 * Two slot modifiers that enter their slot in the FloorScatterer when they are set up, one as
 * blocked and one as favoured, and withdraw it when they are killed. Both setup methods do the
 * same, so the level data has no influence.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;

/// <summary>Keeps floors from being thrown into its slot.</summary>
public sealed class FloorScatteringBlocker : BaseSlotModifier, INeedToBeSetup
{
    [Inject] private FloorScatterer _floorsScatterer = null!;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => OnSetup(slot);

    public void OnSetup(Slot slot) => _floorsScatterer.BlockScatteringToSlot(slot);

    /// <summary>
    /// Withdraws the slot before the base class does its part; without a parent slot there is
    /// nothing to withdraw.
    /// </summary>
    protected override void OnKill()
    {
        if (ParentSlot is { } slot)
            _floorsScatterer.RemoveScatteringBlockFromSlot(slot);
        base.OnKill();
    }
}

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
