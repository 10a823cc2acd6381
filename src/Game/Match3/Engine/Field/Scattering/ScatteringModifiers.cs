/*
 * Slot modifiers for scattered chips. The blocker and the improver enter their slot in the
 * ChipsScatterer on setup and withdraw it on being killed, if they still have a parent slot; the
 * third one has no effect.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Keeps scattered chips out of its slot.</summary>
public sealed class ChipScatteringBlocker : BaseSlotModifier, INeedToBeSetup
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    /// <summary>
    /// Must be the same on setup and on killing, because it decides in which dictionary the blocker
    /// is looked up.
    /// </summary>
    [Authored] private bool _isOnlyForUpSlotScatterers = false;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => OnSetup(slot);

    /// <summary>
    /// Passes itself as the key, so a second blocker in the slot goes on blocking after this one is
    /// killed.
    /// </summary>
    public void OnSetup(Slot slot) => _chipsScatterer.BlockScatteringToSlot(slot, _isOnlyForUpSlotScatterers, this);

    protected override void OnKill()
    {
        if (ParentSlot is { } slot)
            _chipsScatterer.UnblockScatteringToSlot(slot, _isOnlyForUpSlotScatterers, this);
        base.OnKill();
    }
}

/// <summary>Makes its slot a favoured target of scattered chips.</summary>
public sealed class ChipScatteringPriorityImprover : BaseSlotModifier, INeedToBeSetup
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Authored] private bool _isOnlyForUpSlotScatterers = false;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => OnSetup(slot);

    public void OnSetup(Slot slot) => _chipsScatterer.ImproveScatteringPriorityToSlot(slot, _isOnlyForUpSlotScatterers);

    protected override void OnKill()
    {
        // Takes back one entry with this flag; another improver in the slot keeps its own.
        if (ParentSlot is { } slot)
            _chipsScatterer.RemoveImproveScatteringPriorityFromSlot(slot, _isOnlyForUpSlotScatterers);
        base.OnKill();
    }
}

/// <summary>Marks a slot in the level's file for those who design it, and does nothing.</summary>
public sealed class PrioritySpawnArea : BaseSlotModifier, INeedToBeSetup
{
    public void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
    }

    public void OnSetup(Slot slot)
    {
    }
}
