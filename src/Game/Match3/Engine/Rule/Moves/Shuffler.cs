/*
 * Takes the movable chips out of their slots, looks for a place where a move can be built, and
 * puts them back in a new order. The path is GetFreeSlots, LiftChips, PrepareSearch, TryFindMove
 * and then Deal, or PutBack when the shuffle is given up. The search relies on the chips being
 * lifted already, since empty open slots are what it plans to fill. PrepareSearch must run before
 * each search, because it fills the two slot sets that the search reads. Shuffle then breaks up
 * matches by exchanging chips, while the booster leaves them.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>
/// Deals the chips anew, so that a move exists and no match. The move is made first: two cells of a line and a neighbour of the
/// third get chips of one colour, and whatever comes into the other cells must not spoil it.
/// </summary>
public sealed partial class Shuffler
{
    public const int MIN_MATCH_CHIPS_COUNT = 3;

    private const int MostDrawsForNewPlace = 4;

    private readonly IMatch3SessionInfoModule _sessionInfoModule;
    private readonly Slots _slots;
    private readonly Match3Field _match3Field;

    /// <summary>The slots whose chips were taken out.</summary>
    private readonly HashSet<Slot> _openSlots = [];

    /// <summary>Where the line of the move may lie.</summary>
    private readonly HashSet<Slot> _lineSlots = [];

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
        // Must come before the chips are lifted, as it looks for them in their slots. The new
        // colours stay even when no move is found.
        TryRepaintChipsForShuffleToMinimalMatchCount(null);
        var free = GetFreeSlots(null, isOnlyColorChipsShuffle, ignoreRainbowBall: true);
        var chips = LiftChips(free);
        PrepareSearch(free, null, isMoveOnlyUnderColorChipsGenerators);
        if (!TryFindMove(chips, out var move))
        {
            PutBack(chips, free);
            return false;
        }
        Deal(chips, free, move);
        // The slots of the move are left out, so that breaking up a match cannot take its chips
        // away.
        SeparateMatches(free.FindAll(slot => !move.SlotPositions!.Contains(slot.position)));
        return true;
    }

    /// <summary>Moves bonuses as well. Matches that come about are the player's gain.</summary>
    public bool TryShuffleByBooster(bool isMoveOnlyUnderColorChipsGenerators, bool canShuffleWithNoMoveColorPlacement)
    {
        var free = GetFreeSlots(null, onlyColorChipsAndBonuses: true, ignoreRainbowBall: false);
        if (!free.Exists(slot => slot.Chip is IBomb))
            TryRepaintChipsForShuffleToMinimalMatchCount(null);
        var chips = LiftChips(free);
        PrepareSearch(free, null, isMoveOnlyUnderColorChipsGenerators);
        var move = ColorPlacement.Default;
        // A bomb that a tap sets off is a move in itself, so no search is made and the placement
        // stays at its default. A failed search gives the same default, and the chips are then
        // dealt without any slots set aside.
        var hasMove = chips.Exists(chip => chip is IBomb { IsExplodedOnTapBonusActivation: true } and not IRainbowBallBomb)
            || TryFindMove(chips, out move)
            || canShuffleWithNoMoveColorPlacement;
        if (hasMove)
            Deal(chips, free, move);
        else
            PutBack(chips, free);
        return hasMove;
    }

    public bool HasFieldMatch()
    {
        foreach (var slot in _slots.All)
            if (slot.Chip is ColorChip && !slot.HasMatchBlockers() && MakesMatch(slot, slot.Color))
                return true;
        return false;
    }

    private static void PutBack(List<BaseChip> chips, List<Slot> startSlots)
    {
        // Goes by index: chip i came from slot i, so neither list may be reordered after
        // LiftChips.
        for (var i = 0; i < chips.Count; i++)
        {
            startSlots[i].Chip = chips[i];
            chips[i].IsShuffled = false;
        }
    }

    private static void Swap(Slot first, Slot second)
    {
        var (firstChip, secondChip) = (first.Chip, second.Chip);
        first.Chip = secondChip;
        second.Chip = firstChip;
    }

    /// <summary>The slots with a chip that nothing covers and that may be moved.</summary>
    private List<Slot> GetFreeSlots(List<Slot>? excludedSlots, bool onlyColorChipsAndBonuses, bool ignoreRainbowBall) =>
        [.. _slots.All.Where(slot =>
            slot is { IsImaginary: false, IsSwapping: false, Chip: { CanBeShuffled: true } chip }
            && slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false) is BaseChip
            && (!onlyColorChipsAndBonuses || chip is ColorChip or IBomb)
            && !(ignoreRainbowBall && chip is IRainbowBallBomb)
            && excludedSlots?.Contains(slot) != true)];

    private List<BaseChip> LiftChips(List<Slot> free)
    {
        // Collected before ParentRemove, while the slots still hold them, and in the order of the
        // slots, as PutBack needs.
        var chips = free.ConvertAll(slot => slot.Chip!);
        foreach (var chip in chips)
        {
            chip.IsShuffled = true;
            chip.StopAnimation();
            chip.ParentRemove();
        }
        return chips;
    }

    private void PrepareSearch(List<Slot> open, List<Slot>? forbidden, bool onlyUnderColorChipsGenerators)
    {
        _openSlots.Clear();
        _openSlots.UnionWith(open);
        _lineSlots.Clear();
        if (!onlyUnderColorChipsGenerators)
        {
            _lineSlots.UnionWith(_slots.All.Where(slot => forbidden?.Contains(slot) != true));
            return;
        }
        // Take comes before Where, so blocked slots use up the generator's length: with a length
        // of 5 and 2 blocked slots among the first 5, 3 are left.
        foreach (var generator in SlotGenerator.All)
            _lineSlots.UnionWith(generator.GetOpenSlotsLineUnderGenerator(forbidden, false)
                .Take(generator.GetCurrentColorChipsSequenceLengthFromGenerator())
                .Where(slot => !slot.HasMatchBlockers()));
    }

    /// <summary>Tries the slots in random order as the beginning of the line.</summary>
    private bool TryFindMove(List<BaseChip> chips, out ColorPlacement move)
    {
        // Counts lifted chips only, since those that stay cannot be dealt.
        var countByColor = chips.OfType<IColoredMatchable>().CountBy(chip => chip.Color).ToList();
        var starts = _lineSlots.ToList();
        Randomness.Game.Shuffle(starts);
        // Top and Right are enough, because a line has one end from which it runs that way, and
        // that end is among the starts too.
        foreach (var start in starts)
            if (TryFindMoveInLine(start, Side.Top, countByColor, out move) || TryFindMoveInLine(start, Side.Right, countByColor, out move))
                return true;
        move = ColorPlacement.Default;
        return false;
    }

    private bool TryFindMoveInLine(Slot first, Side side, List<KeyValuePair<ItemColor, int>> countByColor, out ColorPlacement move)
    {
        move = ColorPlacement.Default;
        if (first[side] is not { } second || second[side] is not { } third)
            return false;
        Slot[] line = [first, second, third];
        if (!Array.TrueForAll(line, CanBeInLine))
            return false;
        // Chips that stay give the line its colour.
        var kept = Array.FindAll(line, slot => slot.Chip is IColoredMatchable);
        // A line full of kept chips leaves nothing to bring in, and kept chips of different
        // colours cannot match.
        if (kept.Length == line.Length || Array.Exists(kept, slot => slot.Color != kept[0].Color))
            return false;
        // Each kept chip saves one: with one red chip kept, two lifted red ones suffice, one for
        // the other line slot and one for the neighbour of the swapped slot.
        foreach (var (color, count) in countByColor)
            if (count >= MIN_MATCH_CHIPS_COUNT - kept.Length && (kept.Length == 0 || kept[0].Color == color))
                foreach (var swapped in line.Except(kept))
                    if (TryPlace(line.Except(kept).Where(slot => slot != swapped), swapped, line, color, out move))
                        return true;
        return false;
    }

    /// <summary>
    /// An empty slot counts only if its chip was lifted; other gaps stay gaps. A chip that stays
    /// must not be a bomb, and must be swappable or have a physical colour.
    /// </summary>
    private bool CanBeInLine(Slot slot) =>
        _lineSlots.Contains(slot) && !slot.IsImaginary && !slot.HasMatchBlockers()
        && (slot.Chip is null ? _openSlots.Contains(slot) : slot.Chip is not IBomb
            && (slot.Chip.IsSwapAllowed || (slot.Chip is IColoredMatchable && ItemColorUtils.IsPhysical(slot.Color))));

    /// <summary>A neighbour of the swapped slot holds the last chip that the line needs.</summary>
    private bool TryPlace(IEnumerable<Slot> filled, Slot swapped, Slot[] line, ItemColor color, out ColorPlacement move)
    {
        move = ColorPlacement.Default;
        // The swapped slot may hold a chip that stays, but the others must be open, as Deal fills
        // them. With two kept chips there are no others, and that check passes.
        if (!swapped.IsChipSwapAllowed || !filled.All(_openSlots.Contains))
            return false;
        foreach (var side in SideUtils.Straight)
            if (swapped[side].OrNone() is { IsImaginary: false, Block: null, OverBlockContent: null } partner
                && _openSlots.Contains(partner) && !line.Contains(partner) && !swapped.IsMovementBlockedFromSide(side)
                && !partner.IsMovementBlockedFromSide(swapped))
            {
                // The swapped slot is not listed, as its matching chip is to come from the partner
                // by the player's swap.
                move = new ColorPlacement(color, [.. filled.Append(partner).Select(slot => slot.position)]);
                return true;
            }
        return false;
    }

    /// <summary>Puts the chips into the open slots at random, those of the move first.</summary>
    private void Deal(List<BaseChip> chips, List<Slot> open, ColorPlacement move)
    {
        var rest = chips.ToList();
        Randomness.Game.Shuffle(rest);
        foreach (var position in move.SlotPositions ?? [])
        {
            var slot = _slots[position]!;
            // Not empty, because TryFindMoveInLine counted enough lifted chips of this colour for
            // the positions.
            var fitting = rest.FindAll(chip => chip is IColoredMatchable colored && colored.Color == move.Color);
            // Better a chip from elsewhere, so that the player sees it come.
            var chosen = fitting.Take(MostDrawsForNewPlace).FirstOrDefault(chip => chip.LastSlot != slot) ?? fitting[0];
            rest.Remove(chosen);
            slot.Chip = chosen;
        }
        foreach (var slot in open)
        {
            // Slots of the move are filled already. One chip was lifted for each open slot, so the
            // rest fits exactly.
            if (slot.Chip is not null || rest.Count == 0)
                continue;
            slot.Chip = rest[^1];
            rest.RemoveAt(rest.Count - 1);
        }
    }

    /// <summary>Exchanges chips that stand in a match with others, where neither makes a new one.</summary>
    private void SeparateMatches(List<Slot> free)
    {
        // A single pass: where no partner fits, the match stays. Both slots are tested with the
        // other's colour before the exchange, and a partner of the same colour is passed over,
        // since it would change nothing.
        foreach (var slot in free)
        {
            if (!MakesMatch(slot, slot.Color))
                continue;
            var partner = free.Find(other => other != slot && other.Color != slot.Color
                && !MakesMatch(slot, other.Color) && !MakesMatch(other, slot.Color));
            if (partner is not null)
                Swap(slot, partner);
        }
    }

    /// <summary>Whether a chip of the colour would stand in a line of three or a square there.</summary>
    private bool MakesMatch(Slot slot, ItemColor color)
    {
        // Looks at the neighbours and not at the slot's own chip, so it also serves for a colour
        // that is not there yet. Two equal chips along one axis are enough, as 1 + 1 on both sides
        // or 2 + 0 on one.
        var position = slot.position;
        return ItemColorUtils.IsMatchable(color) && (CountAlong(Int2.Right) + CountAlong(Int2.Left) >= 2
            || CountAlong(Int2.Up) + CountAlong(Int2.Down) >= 2
            || IsSquare(1, 1) || IsSquare(-1, 1) || IsSquare(1, -1) || IsSquare(-1, -1));

        // Stops at the first gap: an equal chip two steps away does not count without the one
        // between.
        int CountAlong(Int2 step) => !Matches(step) ? 0 : Matches(step * 2) ? 2 : 1;

        bool IsSquare(int x, int y) => Matches(new Int2(x, 0)) && Matches(new Int2(0, y)) && Matches(new Int2(x, y));

        bool Matches(Int2 offset) =>
            _slots.TryGetSlot(position + offset, out var other) && !other.HasMatchBlockers() && other.Color == color;
    }
}
