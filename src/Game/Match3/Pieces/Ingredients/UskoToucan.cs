/*
 * Delays the fall of an ingredient by a short reaction. When the chip is about to change its slot
 * by falling, OnChipFalls locks the slot and blocks the chip's movement, and Hesitate lifts both
 * after the delay. The held slot also marks that a delay is running.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>An ingredient that hesitates before it falls.</summary>
public sealed class UskoToucan : UskoSkeletalIngredientChip
{
    [Authored] private string _startFallingReactionAnimationName = "";
    [Authored] private float _fallingDelay = 0;
    private Slot? _heldSlot;

    public override void Initialize()
    {
        base.Initialize();
        Match3SceneSubmodule.OnChipBeforeChangeParentSlotByFalling -= OnChipFalls;
        Match3SceneSubmodule.OnChipBeforeChangeParentSlotByFalling += OnChipFalls;
    }

    protected override void OnKill()
    {
        Match3SceneSubmodule.OnChipBeforeChangeParentSlotByFalling -= OnChipFalls;
        Release();
        base.OnKill();
    }

    private void OnChipFalls(BaseChip chip, Slot target)
    {
        // The event is raised for other chips too. A chip already falling or already held isn't
        // delayed again.
        if (chip != this || Falling.CurrentValue || _heldSlot is not null || ParentSlot.OrNone() is not { } slot)
            return;
        PlayAnimationWithAnimationsTimescale(_startFallingReactionAnimationName, false);
        _heldSlot = slot;
        slot.AddFallingInSlotLocker(this);
        IsMoveToParentSlotBlocked = true;
        StartRoutine(Hesitate());
    }

    private IEnumerator Hesitate()
    {
        yield return new WaitSeconds(_fallingDelay);
        Release();
    }

    private void Release()
    {
        // Uses the remembered slot, since the lock must come off where it was put on. OnKill calls
        // this as well, in case the delay hasn't run out.
        _heldSlot?.RemoveFallingInSlotLocker(this);
        _heldSlot = null;
        IsMoveToParentSlotBlocked = false;
    }
}
