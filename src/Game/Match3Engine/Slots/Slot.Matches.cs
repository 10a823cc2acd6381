/*
 * Decides whether a slot may take part in swaps and matches, from its flags, its lockers and its
 * block. Lockers are counted, so a slot is free again only when the last one has gone.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Whether a slot can be swapped and matched.</summary>
public sealed partial class Slot
{
    public bool IsContainContentSolution => throw new NotImplementedException();

    /// <summary>
    /// Does not ask about hidden areas or louvers; IsSwapBlockedByContent answers that separately.
    /// </summary>
    public bool IsSwapAllowed => !IsImaginary && !IsSwapBlocked && _swapLockers.Count == 0;

    public bool IsChipSwapAllowed => throw new NotImplementedException();

    public bool IsSwapBlockedByContent => IsUnderHiddenArea || IsUnderDestroyingLouvers;

    /// <summary>A line of three begins here.</summary>
    public bool IsExistSolutionBySide(Side side) => throw new NotImplementedException();

    public bool IsExistSquareSolution() => throw new NotImplementedException();

    public bool IsExistIngredientSolution() => throw new NotImplementedException();

    public bool HasMatch(ItemColor color) => throw new NotImplementedException();

    /// <summary>
    /// One reason is enough, and a block counts whatever its remaining life.
    /// </summary>
    public bool HasMatchBlockers() => IsUnderHiddenArea || _matchLockers.Count > 0 || Block.Exists();

    public bool CanMatchContent() => throw new NotImplementedException();

    /// <summary>The swap would be a useful move.</summary>
    public bool CanBeSwapToSide(Side swapDirection) => throw new NotImplementedException();
}
