/*
 * Locks the block or chip in its slot and borrows its colour from the chip. The animation of what
 * it holds is paused once the field stands and resumed when the chain is destroyed.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Chains a chip or an obstacle to its place, and has the colour of the chip.</summary>
public sealed class UskoChainOverBlock : Match3Modifier, IOverBlockContent, IBoomerangWeightFromDownContentGetter
{
    public bool IsFallingBlocker => true;

    public override bool IsDestroyableFloor => false;

    public override ItemColor Color
    {
        // Unknown when the slot has no chip that can be coloured; setting a colour then does
        // nothing.
        get => ColoredChip?.Color ?? ItemColor.Unknown;
        set => ColoredChip?.Repaint(value);
    }

    public BaseSlotContent? DownContent => ParentSlot.OrNone() is { } slot ? slot.Block ?? (BaseSlotContent?)slot.Chip : null;

    private IColored? ColoredChip => ParentSlot.OrNone()?.Chip as IColored;

    /// <summary>
    /// The base setter calls Repaint, but the setter overridden here goes to the chip, so the two
    /// don't call each other forever.
    /// </summary>
    public override void Repaint(ItemColor color) => Color = color;

    public override void PostFieldInitialize()
    {
        base.PostFieldInitialize();
        if (ParentSlot?.Block is { } block)
            block.PauseAnimation();
        else
            ParentSlot?.Chip?.PauseAnimation();
    }

    public override IEnumerator Destroying()
    {
        yield return base.Destroying();
        // The slot is looked up again after the wait, since it may be gone by then.
        if (ParentSlot.OrNone()?.Block is { } block)
            block.ResumeAnimation();
        else
            ParentSlot.OrNone()?.Chip?.ResumeAnimation();
    }
}
