/*
 * Lifts the movable chips off the field, looks for a line of three that one swap can complete, and
 * deals the chips so that this line gets its colour. The order is fixed: select chips and
 * positions, lift them, update the two cell sets, group by colour, search, then either redraw or
 * return the chips to their start slots. The search reads an empty slot as one that awaits a chip
 * and a filled one as a chip that stays, so it only works between lifting and dealing. The cell
 * sets and the start slots are shared state that holds for the latest deal only.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Deals the chips anew, so that a move exists and no match.</summary>
public sealed partial class Shuffler
{
    public const int MIN_MATCH_CHIPS_COUNT = 3;
    /// <summary>
    /// Limits how often TakeChipThatWasElsewhere may put a chip back before it accepts one that
    /// returns to its old slot.
    /// </summary>
    private const int MaxDrawsForOtherSlot = 4;

    private readonly IMatch3SessionInfoModule _sessionInfoModule;
    private readonly Slots _slots;
    private readonly Match3Field _match3Field;
    /// <summary>
    /// Where each lifted chip came from. Filled by PrepareChipsForShuffle and read when no
    /// placement is found.
    /// </summary>
    private readonly Dictionary<BaseChip, Slot> _chipsShuffleStartSlots = [];

    /// <summary>The cells that get a new chip.</summary>
    private readonly HashSet<Int2> _shuffleSlots = [];

    /// <summary>The cells where the line of the guaranteed move may lie.</summary>
    private readonly HashSet<Int2> _allowedMatchSlots = [];

    public Shuffler(IMatch3SessionInfoModule sessionInfoModule, Slots slots, Match3Field match3Field)
    {
        _sessionInfoModule = sessionInfoModule;
        _slots = slots;
        _match3Field = match3Field;
        DetermineLevelTargetColors();
    }

    /// <summary>False when the chips went back to where they were.</summary>
    public bool Shuffle(bool isOnlyColorChipsShuffle, bool isMoveOnlyUnderColorChipsGenerators)
    {
        // Comes before the selection, so that the groups below are built from the final colours.
        // These repaints stay even if the chips go back.
        TryRepaintChipsForShuffleToMinimalMatchCount(null);
        var chips = SelectFreeShuffleChips(null, isOnlyColorChipsShuffle, ignoreRainbowBall: true, out var positions);
        PrepareChipsForShuffle(chips, isImmediate: false);
        UpdateSlotsMatrices(positions, [], isMoveOnlyUnderColorChipsGenerators);
        var groups = GroupColorChipsByColor(chips);
        if (!TryGetFirstColorPlacementForField(groups, out var placement))
        {
            ReturnChipsToStartShuffleSlots();
            return false;
        }
        RedrawField(chips, positions, groups, placement, isImmediate: false);
        // The cells of the planned move are left out, because exchanging one of their chips could
        // undo the move. The cell to be swapped is not among them, so a chip there that completes
        // the line too early can still be exchanged.
        ShuffleChipsForNoMatches([.. positions.Except(placement.SlotPositions!)]);
        return true;
    }

    public bool TryShuffleByBooster(bool isMoveOnlyUnderColorChipsGenerators, bool canShuffleWithNoMoveColorPlacement)
    {
        // Rainbow balls are dealt as well here, unlike in Shuffle.
        var chips = SelectFreeShuffleChips(null, onlyColorChipsAndBonuses: true, ignoreRainbowBall: false, out var positions);
        // Repainting after the selection is fine, since it changes the colour of the same chip
        // objects and moves none of them.
        if (!chips.Exists(chip => chip is IBomb))
            TryRepaintChipsForShuffleToMinimalMatchCount(null);
        PrepareChipsForShuffle(chips, isImmediate: false);
        UpdateSlotsMatrices(positions, [], isMoveOnlyUnderColorChipsGenerators);
        // Such a bonus is a move in itself.
        if (chips.Exists(chip => chip is IBomb { IsExplodedOnTapBonusActivation: true } and not IRainbowBallBomb))
        {
            // No line has to be prepared, so the chips are dealt in random order.
            FillSlotsWithFreeChips(positions, ReorderChips(chips), isImmediate: false);
            return true;
        }
        var groups = GroupColorChipsByColor(chips);
        // With canShuffleWithNoMoveColorPlacement a failed search still leads to a deal, with the
        // default placement. No exchange against matches follows in this method.
        if (!TryGetFirstColorPlacementForField(groups, out var placement) && !canShuffleWithNoMoveColorPlacement)
        {
            ReturnChipsToStartShuffleSlots();
            return false;
        }
        RedrawField(chips, positions, groups, placement, isImmediate: false);
        return true;
    }

    /// <summary>
    /// Tests ColorChips in slots without blocks or match blockers, each against its neighbours, and
    /// stops at the first that stands in a line or a square.
    /// </summary>
    public bool HasFieldMatch() => _slots.All.Exists(slot =>
        !slot.HasMatchBlockers() && slot.Block is null && slot.Chip is ColorChip && IsColorPlacementCreateMatch(slot.position, slot.Color));

    private static List<BaseChip> ReorderChips(List<BaseChip> chips)
    {
        List<BaseChip> reordered = [.. chips];
        Randomness.Game.Shuffle(reordered);
        return reordered;
    }

    /// <summary>
    /// Chips without a colour appear in no group, so they can only be dealt as part of the rest.
    /// The lists hold the same chip objects as the input.
    /// </summary>
    private static Dictionary<ItemColor, List<BaseChip>> GroupColorChipsByColor(List<BaseChip> chips) =>
        chips.Where(chip => chip.Colored is not null).GroupBy(chip => chip.Colored!.Color).ToDictionary(group => group.Key, group => group.ToList());

    /// <summary>
    /// An immediate deal also sets the chip's local position to zero. Otherwise the transform is
    /// left alone here.
    /// </summary>
    private static void PutChip(Slot slot, BaseChip chip, bool isImmediate)
    {
        slot.Chip = chip;
        if (isImmediate)
            chip.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>The slots whose chips lie open and may be moved.</summary>
    private List<Slot> GetFreeShuffleChipsSlots(List<Slot>? excludedSlots, bool onlyColorChipsAndBonuses, bool ignoreRainbowBall) =>
        _slots.All.FindAll(slot =>
            slot is { IsImaginary: false, IsSwapping: false, Chip: { CanBeShuffled: true } chip }
            && slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false) is BaseChip
            && (!onlyColorChipsAndBonuses || chip is ColorChip or IBomb)
            && !(ignoreRainbowBall && chip is IRainbowBallBomb)
            && excludedSlots?.Contains(slot) != true);

    /// <summary>
    /// Both lists come from the same slots in the same order. Positions must be taken now, because
    /// the slots can no longer be found by their chips once these are lifted.
    /// </summary>
    private List<BaseChip> SelectFreeShuffleChips(
        List<Slot>? excludedSlots, bool onlyColorChipsAndBonuses, bool ignoreRainbowBall, out List<Int2> positions)
    {
        var slots = GetFreeShuffleChipsSlots(excludedSlots, onlyColorChipsAndBonuses, ignoreRainbowBall);
        positions = slots.ConvertAll(slot => slot.position);
        return slots.ConvertAll(slot => slot.Chip!);
    }

    /// <summary>Lifts the chips off the field. Their objects stay where they are until they are dealt.</summary>
    private void PrepareChipsForShuffle(List<BaseChip> chips, bool isImmediate)
    {
        _chipsShuffleStartSlots.Clear();
        foreach (var chip in chips)
        {
            // ParentSlot has to be stored before ParentRemove detaches the chip.
            _chipsShuffleStartSlots.Add(chip, chip.ParentSlot!);
            chip.IsShuffled = !isImmediate;
            chip.StopAnimation();
            chip.ParentRemove();
        }
    }

    /// <summary>
    /// Relies on the record of the latest PrepareChipsForShuffle and is meant for the time before
    /// any chip is dealt, while the start slots are still empty.
    /// </summary>
    private void ReturnChipsToStartShuffleSlots()
    {
        foreach (var (chip, slot) in _chipsShuffleStartSlots)
            slot.Chip = chip;
    }

    /// <summary>
    /// Sets up both cell sets for the search that follows. A cell can be allowed in the line
    /// without getting a new chip, namely when the chip in it stays and fits.
    /// </summary>
    private void UpdateSlotsMatrices(List<Int2> positions, List<Slot> forbiddenSlots, bool matchOnlyUnderColorChipsGenerators)
    {
        _shuffleSlots.Clear();
        _shuffleSlots.UnionWith(positions);
        _allowedMatchSlots.Clear();
        if (!matchOnlyUnderColorChipsGenerators)
        {
            _allowedMatchSlots.UnionWith(_slots.All.Except(forbiddenSlots).Select(slot => slot.position));
            return;
        }
        // Each generator contributes the first slots of its open line, as many as its sequence
        // length says, and those with match blockers are then dropped.
        foreach (var generator in SlotGenerator.All)
            _allowedMatchSlots.UnionWith(generator
                .GetOpenSlotsLineUnderGenerator(forbiddenSlots, false)
                .Take(generator.GetCurrentColorChipsSequenceLengthFromGenerator())
                .Where(slot => !slot.HasMatchBlockers())
                .Select(slot => slot.position));
    }

    /// <summary>Finds a line that one swap will complete, and the cells that need chips of its colour for it.</summary>
    private bool TryGetFirstColorPlacementForField(Dictionary<ItemColor, List<BaseChip>> groups, out ColorPlacement placement)
    {
        // A copy is shuffled, so the order of _slots.All is untouched and the move does not turn
        // up in the same corner each time.
        List<Slot> slots = [.. _slots.All];
        Randomness.Game.Shuffle(slots);
        foreach (var slot in slots)
            foreach (var direction in (ReadOnlySpan<Side>)[Side.Top, Side.Right])
                if (TryGetMatch3Line(slot, direction, out var line) && TryGetFirstColorPlacementForLine(line, groups, out placement))
                    return true;
        placement = ColorPlacement.Default;
        return false;
    }

    /// <summary>
    /// Fails as soon as a cell is absent, imaginary, not allowed or unfit. The array is then only
    /// partly filled, so use it only after true.
    /// </summary>
    private bool TryGetMatch3Line(Slot start, Side direction, out Slot[] line)
    {
        line = new Slot[MIN_MATCH_CHIPS_COUNT];
        var next = start;
        for (var i = 0; i < line.Length; i++)
        {
            if (next is not { IsImaginary: false } || !_allowedMatchSlots.Contains(next.position) || !IsCreateMatchWithoutBonusPossible(next))
                return false;
            line[i] = next;
            next = next[direction].OrNone();
        }
        return true;
    }

    /// <summary>
    /// Judges a cell while the chips are lifted. An empty cell counts only if it will be dealt a
    /// chip, a remaining bonus rules the cell out, and a remaining chip that cannot be swapped must
    /// have a physical colour.
    /// </summary>
    private bool IsCreateMatchWithoutBonusPossible(Slot slot) => !slot.HasMatchBlockers() && slot.Chip switch
    {
        null => _shuffleSlots.Contains(slot.position),
        IBomb => false,
        { IsSwapAllowed: false } chip => chip.Colored is { } colored && ItemColorUtils.IsPhysical(colored.Color),
        _ => true,
    };

    private bool TryGetFirstColorPlacementForLine(Slot[] line, Dictionary<ItemColor, List<BaseChip>> groups, out ColorPlacement placement)
    {
        placement = ColorPlacement.Default;
        // Colours of the chips that stay in the line. Two different ones can never match, and
        // three of them leave nothing to place.
        var keptColors = line.Select(slot => slot.Chip?.Colored).OfType<IColoredMatchable>().Select(colored => colored.Color).ToList();
        if (keptColors.Distinct().Count() > 1 || keptColors.Count >= MIN_MATCH_CHIPS_COUNT)
            return false;
        foreach (var (color, chips) in groups)
        {
            // With one red chip kept, only the red group qualifies and it needs two chips: one for
            // the line and one for the swap partner.
            if (chips.Count < MIN_MATCH_CHIPS_COUNT - keptColors.Count || (keptColors.Count > 0 && keptColors[0] != color))
                continue;
            foreach (var swapped in line)
            {
                // What stays and has the colour already must stay in the line.
                if (!swapped.IsChipSwapAllowed || swapped.Chip?.Colored is not null)
                    continue;
                // The line must be complete but for the swapped cell. In a line A, B, C without
                // kept chips and with B swapped, the cells are A and C, and the partner beside B
                // makes three.
                var cells = line.Where(slot => slot != swapped && _shuffleSlots.Contains(slot.position)).Select(slot => slot.position).ToList();
                if (cells.Count + keptColors.Count < line.Length - 1 || FindSwapPartner(swapped, line) is not { } partner)
                    continue;
                cells.Add(partner.position);
                placement = new ColorPlacement(color, cells);
                return true;
            }
        }
        return false;
    }

    /// <summary>The neighbour whose chip will complete the line.</summary>
    private Slot? FindSwapPartner(Slot swapped, Slot[] line)
    {
        // The partner receives a chip of the line's colour, so it must be a cell that is dealt
        // anew and lies outside the line. Movement has to be free from both sides, or the player
        // could not make the swap.
        foreach (var side in SideUtils.Straight)
            if (swapped[side].OrNone() is { IsImaginary: false, Block: null, OverBlockContent: null, Chip: null or { IsSwapAllowed: true } } partner
                && _shuffleSlots.Contains(partner.position)
                && !line.Contains(partner)
                && !swapped.IsMovementBlockedFromSide(side)
                && !partner.IsMovementBlockedFromSide(SideUtils.Mirror(side)))
                return partner;
        return null;
    }

    private void RedrawField(
        List<BaseChip> chips, List<Int2> positions, Dictionary<ItemColor, List<BaseChip>> groups, ColorPlacement placement, bool isImmediate)
    {
        var rest = ReorderChips(chips);
        // The line is served first, and FillSlotsWithFreeChips then skips its cells because they
        // are no longer empty. Without positions all chips are simply dealt at random.
        if (placement.SlotPositions is { } cells)
        {
            var queue = new Queue<BaseChip>(groups[placement.Color]);
            foreach (var cell in cells)
            {
                if (queue.Count == 0)
                {
                    Log.Error("FreeMatchColorChips is empty!");
                    break;
                }
                var chip = TakeChipThatWasElsewhere(queue, _slots[cell]!);
                // Keeps a chip that is already placed from being dealt a second time.
                rest.Remove(chip);
                PutChip(_slots[cell]!, chip, isImmediate);
            }
        }
        FillSlotsWithFreeChips(positions, rest, isImmediate);
    }

    /// <summary>A shuffle in which chips keep their places looks like none.</summary>
    private static BaseChip TakeChipThatWasElsewhere(Queue<BaseChip> chips, Slot slot)
    {
        for (var draw = 1; ; draw++)
        {
            var chip = chips.Dequeue();
            // The last chip is taken even if it was here before. With a and b queued and a from
            // this slot, a goes to the back and b is returned. The queue must not be empty on
            // entry.
            if (chip.LastSlot != slot || chips.Count == 0)
                return chip;
            if (draw == MaxDrawsForOtherSlot)
            {
                Log.Error($"Cannot find chip that was not in the slot [{slot.X},{slot.Y}]!");
                return chip;
            }
            chips.Enqueue(chip);
        }
    }

    /// <summary>
    /// Deals in the order of the list, so the caller has to shuffle it. Occupied cells use up no
    /// chip.
    /// </summary>
    private void FillSlotsWithFreeChips(List<Int2> positions, List<BaseChip> chips, bool isImmediate)
    {
        var next = 0;
        foreach (var position in positions)
            if (next < chips.Count && _slots[position] is { Chip: null } slot)
                PutChip(slot, chips[next++], isImmediate);
    }

    /// <summary>Exchanges chips that match where they were dealt. One that would match wherever it goes stays.</summary>
    private void ShuffleChipsForNoMatches(List<Int2> positions)
    {
        foreach (var position in positions)
        {
            var slot = _slots[position]!;
            if (!IsColorPlacementCreateMatch(position, slot.Color))
                continue;
            // A partner needs another colour, and neither chip may match in its new place. Both
            // tests read the field as it is before the exchange.
            var partner = positions.Select(other => _slots[other]!).FirstOrDefault(other =>
                other.Color != slot.Color
                && !IsColorPlacementCreateMatch(position, other.Color)
                && !IsColorPlacementCreateMatch(other.position, slot.Color));
            if (partner is null)
                continue;
            // Both chips are read first, because the assignments below overwrite the slots.
            var (chip, partnerChip) = (slot.Chip, partner.Chip);
            slot.Chip = partnerChip;
            partner.Chip = chip;
        }
    }

    private bool IsColorPlacementCreateMatch(Int2 position, ItemColor color) =>
        IsColorPlacementCreateMatch3(position, color) || IsColorPlacementCreateSquareMatch(position, color);

    /// <summary>Whether a chip of the colour would stand in a line of three there.</summary>
    private bool IsColorPlacementCreateMatch3(Int2 position, ItemColor color)
    {
        // The cell itself is not read, so a colour can be tested before it is there. One equal
        // neighbour on the left and one on the right give 1 + 1, which reaches the 2 needed.
        return Count(Int2.Right) + Count(Int2.Left) >= MIN_MATCH_CHIPS_COUNT - 1 || Count(Int2.Up) + Count(Int2.Down) >= MIN_MATCH_CHIPS_COUNT - 1;

        int Count(Int2 step)
        {
            var count = 0;
            while (count < MIN_MATCH_CHIPS_COUNT - 1 && CanSlotBePartOfMatch(position + step * (count + 1), color))
                count++;
            return count;
        }
    }

    private bool IsColorPlacementCreateSquareMatch(Int2 position, ItemColor color)
    {
        // The cell is a corner of four possible squares of two by two, and the three other cells
        // of one of them must have the colour.
        foreach (var x in (ReadOnlySpan<Int2>)[Int2.Right, Int2.Left])
            foreach (var y in (ReadOnlySpan<Int2>)[Int2.Up, Int2.Down])
                if (CanSlotBePartOfMatch(position + x, color)
                    && CanSlotBePartOfMatch(position + y, color)
                    && CanSlotBePartOfMatch(position + x + y, color))
                    return true;
        return false;
    }

    /// <summary>
    /// A position outside the field simply counts as no match, so callers may step over the edge
    /// without a check.
    /// </summary>
    private bool CanSlotBePartOfMatch(Int2 position, ItemColor color) =>
        _slots.TryGetSlot(position, out var slot) && !slot.HasMatchBlockers() && slot.Color == color;
}
