/*
 * Gathers the questions about matches and moves over one field's Slots, which it receives together
 * with the resources provider and the session info. Searches for matches hand back Solution
 * values, searches for moves hand back Move values, and a PatternSolution is turned into a
 * Solution by ConvertPatternToSolution. Two short overloads only forward to the fuller ones and
 * drop the extra result.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Finds the matches and the possible moves of the field.</summary>
public sealed class MovesFinder(Slots slots, IMatch3ResourcesProvider match3ResourcesProvider, IMatch3SessionInfoModule sessionInfoModule)
{
    /// <summary>
    /// Forwards to the overload below and discards the move, so both give the same answer for the
    /// same field.
    /// </summary>
    public bool IsExistAnyMove() => IsExistAnyMove(out _);

    public bool IsExistAnyMove(out Move move) => throw new NotImplementedException();

    /// <summary>None without a match.</summary>
    public List<Solution>? ScanColorChipsSolutions(Slot slot) => ScanColorChipsSolutions(slot, out _);

    /// <summary>
    /// Both the list and the set may be null, so test each before use. The overload above passes
    /// the list on and drops the set.
    /// </summary>
    public List<Solution>? ScanColorChipsSolutions(Slot slot, out HashSet<BaseChip>? allEqualsChips) => throw new NotImplementedException();

    public List<Solution>? ScanIngredientSolutions(Slot slot) => throw new NotImplementedException();

    /// <summary>Spreads the search over frames and appends to the list.</summary>
    public IEnumerator FindMovesRoutine(List<Move> moves, int framesCount) => throw new NotImplementedException();

    public bool IsSolutionInSlotPossible(Slot slot, BaseChip? chip) => throw new NotImplementedException();

    public List<Solution>? GetColorChipsSolutions(Slot slot, IColoredMatchable chip, out HashSet<BaseChip>? allEqualsChips) =>
        throw new NotImplementedException();

    public List<Solution>? GetIngredientSolutions(Slot slot, BaseChip chip) => throw new NotImplementedException();

    /// <summary>The list is filled anew by the next call.</summary>
    public List<Slot> CheckVicinity(Slot slot, ItemColor checkedColor) => throw new NotImplementedException();

    public HashSet<BaseChip> SelectChips(HashSet<Slot> slots) => throw new NotImplementedException();

    /// <summary>The list is filled anew by the next call.</summary>
    public List<PatternSolution> FindAllPatternsSolutions(HashSet<Slot> slots) => throw new NotImplementedException();

    public bool TryFindPattern(HashSet<Slot> slots, out PatternSolution pattern) => throw new NotImplementedException();

    public Solution ConvertPatternToSolution(PatternSolution pattern) => throw new NotImplementedException();

    public Move TryGetFirstMoveForSlot(Slot slot, Side swapDirection) => throw new NotImplementedException();

    public bool IsSideWithMoveExist(Side[] sides, Slot slot, out Move move) => throw new NotImplementedException();

    /// <summary>
    /// The move comes in by ref, so the caller must have assigned one before the call.
    /// </summary>
    public bool TryGetFirstSolution(Slot checkedSlot, ref Move move) => throw new NotImplementedException();

    public Move TryGetBestMoveForSlot(Slot slot, Side swapDirection) => throw new NotImplementedException();

    /// <summary>
    /// The best move so far is passed by ref, which lets a caller carry one value through a series
    /// of checked slots.
    /// </summary>
    public void TryRefreshBestMove(Slot checkedSlot, BaseChip? swappedChip, ref Move bestMove) => throw new NotImplementedException();

    public Solution GetMaxSolutionByPotential(List<Solution> solutions) => throw new NotImplementedException();

    public int GetBombActivationPriority(BaseChip bomb) => throw new NotImplementedException();

    public void SwapSlotsChips(Slot firstSlot, Slot secondSlot, bool isTempSwap) => throw new NotImplementedException();
}
