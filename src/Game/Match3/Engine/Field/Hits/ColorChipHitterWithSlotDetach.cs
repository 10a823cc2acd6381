/*
 * Starts a hit on a slot's colour chip and detaches the chip in the same call, so the slot is free
 * while the hit routine may still run.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Hits a colour chip from afar and frees its slot at once.</summary>
public sealed class ColorChipHitterWithSlotDetach(BaseMatch3SceneSubmodule match3SceneSubmodule)
{
    public void HitColorChipWithSlotDetach(
        Slot slot, HitInfo hitInfo, bool needEnableChipFastDestroy, bool needBlockChipDestroyingEffect)
    {
        // The delayed hit is withdrawn even if the slot holds no colour chip.
        slot.RemoveDelayedHit(hitInfo);
        if (slot.Chip is not ColorChip chip)
            return;
        // Both flags are set before the hit starts, and a false argument leaves them as they are.
        if (needEnableChipFastDestroy)
            chip.IsFastDestroyingEnabled = true;
        if (needBlockChipDestroyingEffect)
            chip.IsDestroyingEffectBlocked = true;
        match3SceneSubmodule.InvokeSlotContentPrepareToHit(chip, hitInfo);
        slot.StartRoutine(chip.StartHit(hitInfo, slot, false));
        // Read right after the routine's start, so the hit has to mark the chip in its first step.
        if (chip.IsAffectedByHitOrDestroying)
            slot.DetachContent(chip);
        else
            Log.Error("#ColorChipHitterWithSlotDetach#Unacceptable to detach ColorChip because hit is not affected");
    }
}
