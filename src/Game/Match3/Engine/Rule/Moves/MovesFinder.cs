/*
 * Answers two questions about the field: whether some move exists, where the search stops at the
 * first one, and which moves there are with their priorities, gathered over several frames. Both
 * try a swap by exchanging the chips of two slots, scanning the slots concerned and exchanging
 * them back. A scan floods out from one slot over equal colours, cuts the group into patterns and
 * turns each pattern into a solution. The group, queue, neighbour and pattern collections are
 * shared by the scans, so their contents must be used up or copied before the next scan begins.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Finds the matches and the possible moves of the field. Moves are tried on the field itself and taken back at once.</summary>
public sealed class MovesFinder(Slots slots, IMatch3ResourcesProvider match3ResourcesProvider, IMatch3SessionInfoModule sessionInfoModule)
{
    /// <summary>
    /// Smaller groups are dropped before the patterns are tried. This bound stands beside
    /// MinItemsForSolution of the rules, so lowering that one alone would not let pairs match here.
    /// </summary>
    private const int SmallestMatch = 3;

    private static readonly Side[] StraightSides = [.. SideUtils.Straight];
    private static readonly Side[] AllSides = [.. SideUtils.All];

    private readonly HashSet<Slot> _group = [];
    private readonly Queue<Slot> _slotsQueue = [];
    private readonly List<Slot> _vicinity = [];
    private readonly List<PatternSolution> _patterns = [];

    /// <summary>Where the last move was found. It is often still there.</summary>
    private Slot? _lastMoveAbleSlot;

    private PatternsRules SolutionPatterns => match3ResourcesProvider.SolutionPatterns;

    private Match3MoveHintPrioritiesConfig Priorities => match3ResourcesProvider.MoveHintPrioritiesConfig;

    private bool IsFirstMoveMade => sessionInfoModule.CurrentSessionInfo?.rule is { IsFirstMoveMade: true };

    public bool IsExistAnyMove() => IsExistAnyMove(out _);

    /// <summary>
    /// Tries the slot of the last success first and goes over the whole field only when that fails.
    /// A bomb's tap is checked before its swaps, since it needs no trial on the field.
    /// </summary>
    public bool IsExistAnyMove(out Move move)
    {
        if (_lastMoveAbleSlot.Exists() && IsSideWithMoveExist(StraightSides, _lastMoveAbleSlot, out move))
            return true;
        // Forgotten before the full search, so that neither a tap nor a field without moves leaves
        // an outdated slot behind.
        _lastMoveAbleSlot = null;
        foreach (var slot in slots.All)
        {
            if (slot.IsImaginary || GetChipForHit(slot) is not { } chip)
                continue;
            if (IsBombToUse(chip) && CanBeTapped(slot, chip))
            {
                move = Move.DoubleTap(slot, GetBombActivationPriority(chip));
                return true;
            }
            // Diagonal sides are tried only here. The remembered slot is tried along the straight
            // ones, so a diagonal move has to be found again by the full search.
            if (IsSideWithMoveExist(slot.Chip is { CanBeSwappedDiagonally: true } ? AllSides : StraightSides, slot, out move))
            {
                _lastMoveAbleSlot = slot;
                return true;
            }
        }
        move = Move.Empty;
        return false;
    }

    /// <summary>None where the slot cannot match at all.</summary>
    public List<Solution>? ScanColorChipsSolutions(Slot slot) => ScanColorChipsSolutions(slot, out _);

    /// <summary>Also tells the whole group of equal chips that the matches were found in.</summary>
    public List<Solution>? ScanColorChipsSolutions(Slot slot, out HashSet<BaseChip>? allEqualsChips)
    {
        allEqualsChips = null;
        return IsSolutionInSlotPossible(slot, slot.OrNone()?.Chip) && slot.Chip is IColoredMatchable chip
            ? GetColorChipsSolutions(slot, chip, out allEqualsChips)
            : null;
    }

    public List<Solution>? ScanIngredientSolutions(Slot slot) =>
        slot.OrNone()?.Chip is { } chip && IsSolutionInSlotPossible(slot, chip) ? GetIngredientSolutions(slot, chip) : null;

    /// <summary>Spreads the search over frames and appends to the list.</summary>
    public IEnumerator FindMovesRoutine(List<Move> moves, int framesCount)
    {
        // The number of swaps to try before a frame ends: 80 slots with 4 straight sides over 10
        // frames give 320 / 10 = 32. Skipped slots use up none of them, so the search may need
        // fewer frames.
        var stepsPerFrame = framesCount > 0 ? slots.Count * StraightSides.Length / framesCount : 0;
        var step = 0;
        // By index, because the field may change between the frames.
        for (var i = 0; i < slots.Count; i++)
        {
            var slot = slots.All[i];
            if (slot.IsImaginary || slot.IsUnderHiddenArea || !slot.IsSwapAllowed)
                continue;
            if (GetChipForHit(slot) is IBomb { IsExplodedOnTapBonusActivation: true } and BaseChip bomb)
                moves.Add(Move.DoubleTap(slot, GetBombActivationPriority(bomb)));
            foreach (var side in StraightSides)
            {
                var move = TryGetBestMoveForSlot(slot, side);
                if (move != Move.Empty)
                    moves.Add(move);
                if (++step < stepsPerFrame)
                    continue;
                step = 0;
                // By now the trial swap has been taken back, so code that runs between the frames
                // does not see it. Moves gathered earlier are not checked again after the pause.
                yield return null;
            }
        }
    }

    public bool IsSolutionInSlotPossible(Slot? slot, BaseChip? chip) =>
        slot is { IsImaginary: false, IsMarkedForDestroy: false, IsUnderHiddenArea: false, Block: null }
        && chip is { IsDestroying: false, Falling.CurrentValue: false, Destroyable.IsMarkedForDestroy: false }
        && chip is { IsAffectedByHitOrDestroying: false, IsGeneratedAndFlyingToFirstParentSlot: false };

    /// <summary>
    /// Gives null where the slot's content may not match, and an empty list where the group is too
    /// small, holds more than one swapping slot or fits no pattern. The chips of the group are
    /// handed out only once the size and swapping checks have passed.
    /// </summary>
    public List<Solution>? GetColorChipsSolutions(Slot slot, IColoredMatchable chip, out HashSet<BaseChip>? allEqualsChips)
    {
        allEqualsChips = null;
        if (!slot.CanMatchContent())
            return null;
        CollectGroup(slot, chip.Color);
        var solutions = new List<Solution>();
        if (_group.Count < SmallestMatch || _group.Count(member => member.IsSwapping) > 1)
            return solutions;
        // Copied now, because the pattern search below takes slots out of the group.
        allEqualsChips = SelectChips(_group);
        foreach (var pattern in FindAllPatternsSolutions(_group))
            solutions.Add(ConvertPatternToSolution(pattern));
        return solutions;
    }

    /// <summary>
    /// An ingredient needs no equal neighbours: standing in a slot that has a holder and allows
    /// resolving is enough, and the chip alone is the solution.
    /// </summary>
    public List<Solution>? GetIngredientSolutions(Slot slot, BaseChip chip) =>
        slot.IsIngredientResolvingAllowed && chip is IngredientChip && slot.HasIngredientHolder() ? [new Solution(chip)] : null;

    /// <summary>The neighbours of a matching colour. The list is filled anew by the next call.</summary>
    public List<Slot> CheckVicinity(Slot slot, ItemColor checkedColor)
    {
        _vicinity.Clear();
        foreach (var side in StraightSides)
            if (slot[side].OrNone() is { } neighbour && neighbour.HasMatch(checkedColor) && neighbour.CanMatchContent())
                _vicinity.Add(neighbour);
        return _vicinity;
    }

    public HashSet<BaseChip> SelectChips(HashSet<Slot> slots) => [.. slots.Select(slot => slot.Chip).OfType<BaseChip>()];

    /// <summary>Takes the slots of each pattern out of the set. The list is filled anew by the next call.</summary>
    public List<PatternSolution> FindAllPatternsSolutions(HashSet<Slot> slots)
    {
        _patterns.Clear();
        // Greedy: the first pattern that fits takes its slots, and the rest is searched again. Of
        // eight slots, a pattern of five leaves three, which may still fit a smaller one. The loop
        // ends because a found pattern takes slots out, so the rules must not hold a pattern
        // without filled cells.
        while (TryFindPattern(slots, out var pattern))
        {
            _patterns.Add(pattern);
            slots.ExceptWith(pattern.ContentSlots);
        }
        return _patterns;
    }

    public bool TryFindPattern(HashSet<Slot> group, out PatternSolution pattern)
    {
        pattern = PatternSolution.Empty;
        if (group.Count < SolutionPatterns.MinItemsForSolution)
            return false;
        foreach (var data in SolutionPatterns.PatternSolutionDatas)
            if (data.TryFindPattern(slots, group, out pattern))
                return true;
        return false;
    }

    public Solution ConvertPatternToSolution(PatternSolution pattern)
    {
        var bomb = pattern.Data?.Bomb;
        var solution = new Solution(
            pattern.CentralSlot, pattern.FavoriteSlots, bomb, pattern.Data?.PatternMatchType ?? PatternSolutionData.MatchType.None,
            Priorities.GetSwapHintPriority(bomb));
        foreach (var slot in pattern.ContentSlots)
            solution.AddContent(slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false));
        return solution;
    }

    /// <summary>
    /// A usable bomb is judged by its priority alone, without touching the field. Otherwise the
    /// chips are exchanged and both ends are scanned, the slot before the neighbour. The first
    /// match is taken, not the best.
    /// </summary>
    public Move TryGetFirstMoveForSlot(Slot slot, Side swapDirection)
    {
        if (!slot.CanBeSwapToSide(swapDirection) || slot[swapDirection] is not { } neighbour)
            return Move.Empty;
        var move = new Move(slot, neighbour);
        if (GetChipForHit(slot) is { } chip && IsBombToUse(chip))
        {
            var other = GetChipForHit(neighbour);
            move.Potencial = GetBombSwapPriority(chip, other);
            // Zero means that the bomb does nothing by this swap, and the colour search below
            // still gets its turn.
            if (move.Potencial != 0)
            {
                move.Solution = CreateBombSolution(chip, other);
                return move;
            }
        }
        SwapSlotsChips(slot, neighbour, isTempSwap: true);
        try
        {
            return TryGetFirstSolution(slot, ref move) || TryGetFirstSolution(neighbour, ref move) ? move : Move.Empty;
        }
        finally
        {
            // Runs after a result and after an exception alike, so the trial never stays on the
            // field.
            SwapSlotsChips(slot, neighbour, isTempSwap: false);
        }
    }

    public bool IsSideWithMoveExist(Side[] sides, Slot slot, out Move move)
    {
        foreach (var side in sides)
        {
            move = TryGetFirstMoveForSlot(slot, side);
            if (move != Move.Empty)
                return true;
        }
        move = Move.Empty;
        return false;
    }

    /// <summary>
    /// Leaves the move as it is when it returns false. A lone solution with an ingredient is
    /// refused, while two or more solutions pass.
    /// </summary>
    public bool TryGetFirstSolution(Slot checkedSlot, ref Move move)
    {
        if (ScanColorChipsSolutions(checkedSlot) is not { Count: > 0 } solutions || solutions is [{ HasIngredient: true }])
            return false;
        move.Solution = solutions[0];
        move.Potencial = solutions[0].Potential;
        return true;
    }

    /// <summary>Only what the chip that comes into the slot can do: the way back covers the other one.</summary>
    public Move TryGetBestMoveForSlot(Slot slot, Side swapDirection)
    {
        if (!slot.CanBeSwapToSide(swapDirection) || slot[swapDirection] is not { IsSwapAllowed: true } neighbour)
            return Move.Empty;
        var chip = GetChipForHit(slot);
        var other = GetChipForHit(neighbour);
        var move = new Move(slot, neighbour);
        if (chip is IBomb)
        {
            move.Potencial = GetBombSwapPriority(chip, other);
            move.Solution = CreateBombSolution(chip, other);
        }
        SwapSlotsChips(slot, neighbour, isTempSwap: true);
        try
        {
            // The slot now holds the neighbour's chip, so that is the one passed along with it. If
            // the neighbour had none, the chip that went there is judged in this call too, as no
            // chip comes back the other way.
            TryRefreshBestMove(slot, other, ref move);
            if (other is null)
                TryRefreshBestMove(neighbour, chip, ref move);
        }
        finally
        {
            SwapSlotsChips(slot, neighbour, isTempSwap: false);
        }
        return move;
    }

    public void TryRefreshBestMove(Slot checkedSlot, BaseChip? swappedChip, ref Move bestMove)
    {
        if (ScanColorChipsSolutions(checkedSlot) is not { Count: > 0 } solutions || (solutions.Count == 1 && swappedChip is IngredientChip))
            return;
        var best = GetMaxSolutionByPotential(solutions);
        // On a tie the former solution stays. With a bomb priority of 5, a match of 5 changes
        // nothing and one of 6 replaces it.
        if (bestMove.Potencial >= best.Potential)
            return;
        bestMove.Solution = best;
        bestMove.Potencial = best.Potential;
    }

    public Solution GetMaxSolutionByPotential(List<Solution>? solutions) =>
        solutions is { Count: > 0 } ? solutions.MaxBy(solution => solution.Potential) : Solution.Empty;

    public int GetBombActivationPriority(BaseChip bomb) => Priorities.GetBonusActivationHintPriority(bomb);

    /// <summary>
    /// Its own inverse: a second call with the same slots brings the chips back. Both are read
    /// before either is set, or one would be lost.
    /// </summary>
    public void SwapSlotsChips(Slot firstSlot, Slot secondSlot, bool isTempSwap)
    {
        var (first, second) = (firstSlot.Chip, secondSlot.Chip);
        firstSlot.SetTempChip(second, isTempSwap);
        secondSlot.SetTempChip(first, isTempSwap);
    }

    private static BaseChip? GetChipForHit(Slot slot) =>
        slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false) as BaseChip;

    private static Solution CreateBombSolution(BaseChip bomb, BaseChip? other)
    {
        var solution = new Solution(bomb);
        if (other is not null)
            solution.AddContent(other);
        return solution;
    }

    /// <summary>A rainbow ball needs a partner once the player has begun.</summary>
    private static bool CanBeTapped(Slot slot, BaseChip chip) =>
        chip is IBomb { IsExplodedOnTapBonusActivation: true }
        && (chip is not NodeBomb nodeBomb || nodeBomb.HasTargets() || slot.HasDestroyableFloorOpenToHits());

    private bool IsBombToUse(BaseChip chip) => chip is IBomb && !(chip is IRainbowBallBomb && IsFirstMoveMade);

    /// <summary>
    /// An authored mix of the two chips counts first. Without one, or with a mix priority of 0, a
    /// bomb that explodes on swap gets its own activation priority. With no chip on the other side
    /// it must also be one that a tap sets off. Otherwise the result is 0, which
    /// TryGetFirstMoveForSlot reads as no bomb move.
    /// </summary>
    private int GetBombSwapPriority(BaseChip bomb, BaseChip? other)
    {
        var mix = other is null ? null : match3ResourcesProvider.MixesConfig.Find(bomb, other);
        if (mix is { priority: not 0 })
            return mix.priority;
        return bomb is IBomb { IsExplodedOnSwap: true } usable && (other is not null || usable.IsExplodedOnTapBonusActivation) ? GetBombActivationPriority(bomb) : 0;
    }

    /// <summary>All slots of matching colour that hang together with the first.</summary>
    private void CollectGroup(Slot first, ItemColor color)
    {
        _group.Clear();
        _slotsQueue.Clear();
        _group.Add(first);
        _slotsQueue.Enqueue(first);
        // Spreads outwards from the first slot, which is taken unchecked. Add returns false for a
        // slot already in the group, so each is queued once and the search ends even where slots
        // form a ring.
        while (_slotsQueue.TryDequeue(out var slot))
            foreach (var neighbour in CheckVicinity(slot, color))
                if (_group.Add(neighbour))
                    _slotsQueue.Enqueue(neighbour);
    }
}
