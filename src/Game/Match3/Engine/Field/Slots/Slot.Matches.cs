/*
 * Answers whether a slot is part of a line, square or ingredient solution, and whether swapping it
 * is useful. Colours for solutions are read through ContentAfterReservedDamage, so the answers
 * look ahead to the field as the reserved hits will leave it. Matching itself is stricter and
 * needs a chip that rests and is not about to be destroyed.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Whether a slot can be swapped and matched.</summary>
public sealed partial class Slot
{
    public bool IsContainContentSolution =>
        IsExistSolutionBySide(Side.Bottom) || IsExistSolutionBySide(Side.Left) || IsExistSolutionBySide(Side.Right)
        || IsExistSolutionBySide(Side.Top) || IsExistSolutionInCenter() || IsExistIngredientSolution()
        || (Match3SceneSubmodule.M3Settings.IsSquareCombinationEnabled && IsExistSquareSolution());

    public bool IsSwapAllowed => !IsImaginary && !IsSwapBlocked && _swapLockers.Count == 0;

    /// <summary>
    /// The pattern covers null as well, so an empty slot can take part in a swap.
    /// </summary>
    public bool IsChipSwapAllowed => IsSwapAllowed && Chip is null or { IsSwapAllowed: true } && Block is null && !IsUnderHiddenArea;

    public bool IsSwapBlockedByContent => IsUnderHiddenArea || IsUnderDestroyingLouvers;

    /// <summary>
    /// A block that the reserved hits will use up no longer hides the colour: one life and one
    /// reserved hit let the chip beneath show.
    /// </summary>
    private ItemColor ColorForSolution =>
        IsImaginary || IsSwapBlockedByContent || ContentAfterReservedDamage is IOverBlockContent or BaseBlock ? ItemColor.Unknown : Color;

    private BaseSlotContent? ContentAfterReservedDamage =>
        GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false);

    /// <summary>A line of three begins here.</summary>
    public bool IsExistSolutionBySide(Side side) =>
        this[side].OrNone() is { } next && next[side].OrNone() is { } last && HasColorOf(next, last);

    public bool IsExistSquareSolution()
    {
        var color = ColorForSolution;
        // A straight side, the diagonal next to it and the following straight side form a two by
        // two square with this slot; the four starting sides cover all four squares.
        foreach (var side in SideUtils.Straight)
            if (CanJoin(side) && CanJoin(SideUtils.Rotate(side, 1)) && CanJoin(SideUtils.Rotate(side, 2)))
                return true;
        return false;

        bool CanJoin(Side side) => this[side].OrNone() is { } slot && slot.HasMatchByColor(color) && slot.CanMatchContent();
    }

    public bool IsExistIngredientSolution() => !IsImaginary && IsChipOpen() && Chip is IngredientChip && HasIngredientHolder() && IsChipVisuallyInsideSlot;

    public bool HasMatch(ItemColor color) => !IsMarkedForDestroy && HasMatchByColor(color);

    public bool HasMatchBlockers() => IsImaginary || IsUnderHiddenArea || _matchLockers.Count > 0 || Block is not null;

    /// <summary>
    /// An empty slot passes this test too; only a falling chip fails it.
    /// </summary>
    public bool CanMatchContent() => !HasMatchBlockers() && Chip is not { Falling.CurrentValue: true };

    /// <summary>The swap would be a useful move.</summary>
    public bool CanBeSwapToSide(Side swapDirection)
    {
        if (!IsSwapAllowed || IsUnderHiddenArea || Block is { CanItContainChip: false }
            || ContentAfterReservedDamage is not BaseChip { IsSwapAllowed: true } || IsMovementBlockedFromSide(swapDirection))
            return false;
        // Movement is checked from both ends, since either slot may have closed the border between
        // them.
        if (this[swapDirection].OrNone() is not { IsUnderHiddenArea: false, IsSwapAllowed: true, Block: null } neighbour
            || neighbour.IsMovementBlockedFromSide(this))
            return false;
        // A neighbour with no chip on top after the reserved hits is accepted; a chip there must
        // be swappable and of a colour that does not match, as trading equal colours changes
        // nothing.
        return neighbour.ContentAfterReservedDamage is not BaseChip other
            || (other.IsSwapAllowed && !ItemColorUtils.IsMatchableWith(Color, neighbour.Color));
    }

    /// <summary>
    /// IsExistSolutionBySide finds lines only from their ends; this finds those with the slot in
    /// the middle.
    /// </summary>
    private bool IsExistSolutionInCenter() =>
        (this[Side.Left].OrNone() is { } left && this[Side.Right].OrNone() is { } right && HasColorOf(left, right))
        || (this[Side.Bottom].OrNone() is { } bottom && this[Side.Top].OrNone() is { } top && HasColorOf(bottom, top));

    private bool HasColorOf(Slot first, Slot second)
    {
        var color = ColorForSolution;
        // Without the test for Unknown, three slots with no usable colour would count as a line.
        return color != ItemColor.Unknown && first.ColorForSolution == color && second.ColorForSolution == color;
    }

    private bool HasMatchByColor(ItemColor color) =>
        Chip is IDestroyable { IsDestroying: false, IsMarkedForDestroy: false } and BaseChip { Falling.CurrentValue: false }
        && ItemColorUtils.IsMatchableWith(Color, color);
}
