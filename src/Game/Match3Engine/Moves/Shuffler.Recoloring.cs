/*
 * Repaints chips in place, as a preparation for dealing them or as a way to remove matches. Before
 * a deal, TryRepaintChipsForShuffleToMinimalMatchCount raises one colour towards the count that a
 * match needs and spares the level's target colours. RecolorChipsForMove then uses the dealing
 * half of the class to set up a move, and RecolorChipsForNoMatches repaints the remaining cells
 * pass by pass. The target colours are a stored snapshot, so DetermineLevelTargetColors has to run
 * again when the goals change.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Gives chips other colours where dealing them anew is not enough.</summary>
public sealed partial class Shuffler
{
    /// <summary>
    /// Counts whole passes over the positions, not single repaints.
    /// </summary>
    public const int RESHUFFLE_LIMIT = 100;
    /// <summary>
    /// Draws from the generators before DrawOtherColor picks from the level's colours directly.
    /// </summary>
    private const int MaxColorDraws = 20;

    /// <summary>Chips that the level asks for are not painted over.</summary>
    private readonly HashSet<ItemColor> _levelTargetColors = [];

    /// <summary>
    /// Rebuilds the set from the current session's colour goals. Without a session the set ends up
    /// empty, and then no colour is spared.
    /// </summary>
    public void DetermineLevelTargetColors()
    {
        _levelTargetColors.Clear();
        foreach (var goal in _sessionInfoModule.CurrentSessionInfo?.GetGoals.OfType<ColorCollectionGoal>() ?? [])
            _levelTargetColors.UnionWith(goal.ColorTarget.Keys);
    }

    /// <summary>Makes sure that one colour has enough free chips for a match.</summary>
    public bool TryRepaintChipsForShuffleToMinimalMatchCount(List<Slot>? excludedSlots)
    {
        // Bonuses count towards the three slots needed here, but only ColorChips are counted by
        // colour below.
        var slots = GetFreeShuffleChipsSlots(excludedSlots, onlyColorChipsAndBonuses: true, ignoreRainbowBall: true);
        if (slots.Count < MIN_MATCH_CHIPS_COUNT)
            return false;
        var chips = slots.Select(slot => slot.Chip).OfType<ColorChip>().ToList();
        var counts = chips.CountBy(chip => chip.Color).ToList();
        // False here means that nothing had to be painted, since some colour already has three
        // chips.
        if (counts.Exists(entry => entry.Value >= MIN_MATCH_CHIPS_COUNT))
            return false;

        var request = GetRepaintRequest(counts);
        // With two red, one blue and one green chip and no targets, the request is red and 1, so
        // the first chip that is not red is painted. A request of 0 paints nothing.
        foreach (var chip in chips
            .Where(chip => chip.Color != request.NeededColor && !_levelTargetColors.Contains(chip.Color))
            .Take(request.RepaintsCount))
            chip.Repaint(request.NeededColor);
        return true;
    }

    public void RecolorAllChipsForNoMatchesExcludeIgnored(List<Slot>? excludedSlots) =>
        RecolorChipsForNoMatches(GetSlotsToRecolorPositions(excludedSlots));

    /// <summary>Deals and paints the field around a move, without touching the preset slots.</summary>
    public bool RecolorChipsForMove(List<Slot> presetSlots)
    {
        TryRepaintChipsForShuffleToMinimalMatchCount(presetSlots);
        // Has to be read while the chips still lie in their slots, because the filter looks at
        // slot.Chip and the lift below empties it.
        var positions = GetSlotsToRecolorPositions(presetSlots);
        var chips = SelectFreeShuffleChips(presetSlots, onlyColorChipsAndBonuses: true, ignoreRainbowBall: true, out var chipPositions);
        PrepareChipsForShuffle(chips, isImmediate: true);
        // The cells to recolour are passed here, not chipPositions, so a cell that held a bonus is
        // not chosen to receive a chip of the line's colour.
        UpdateSlotsMatrices(positions, presetSlots, matchOnlyUnderColorChipsGenerators: false);
        var groups = GroupColorChipsByColor(chips);
        var isFound = TryGetFirstColorPlacementForField(groups, out var placement);
        if (isFound)
        {
            RedrawField(chips, chipPositions, groups, placement, isImmediate: true);
            // The cells of the guaranteed move must keep their colour, or the repainting below
            // could destroy it.
            positions.RemoveAll(placement.SlotPositions!.Contains);
        }
        else
        {
            ReturnChipsToStartShuffleSlots();
        }
        // Runs after a failed placement too, so the matches are painted away even when the result
        // is false.
        RecolorChipsForNoMatches(positions);
        return isFound;
    }

    /// <summary>Paints chips that match, until none does or it has been tried often enough.</summary>
    public void RecolorChipsForNoMatches(IReadOnlyCollection<Int2> positions)
    {
        // A repaint can complete a line with a cell that was already checked, so passes repeat
        // until one changes nothing.
        for (var pass = 0; pass < RESHUFFLE_LIMIT; pass++)
        {
            var isClean = true;
            foreach (var position in positions)
            {
                var slot = _slots[position]!;
                if (!ItemColorUtils.IsMatchable(slot.Color) || !IsColorPlacementCreateMatch(position, slot.Color))
                    continue;
                // Without a second result colour no repaint could help. This test also guarantees
                // the session and the ColorChanger that DrawOtherColor takes for granted.
                if (_sessionInfoModule.CurrentSessionInfo?.ColorChanger is not { AllResultColors.Count: > 1 })
                {
                    Log.Error("LevelDesign contains only one color");
                    return;
                }
                if (slot.Chip is not ColorChip chip)
                    continue;
                if (DrawOtherColor(chip.Color) is not { } color)
                    return;
                chip.Repaint(color);
                isClean = false;
            }
            if (isClean)
                return;
        }
        Log.Error("Reshuffle attempts limits exceeded!");
    }

    /// <summary>As the level's generators would draw it, or any of the level's colours when they have no other.</summary>
    private ItemColor? DrawOtherColor(ItemColor present)
    {
        var colorChanger = _sessionInfoModule.CurrentSessionInfo!.ColorChanger!;
        for (var draw = 0; draw < MaxColorDraws; draw++)
        {
            if (!_match3Field.TryGetWeightedRandomChipParametersFromCurrentLevelGenerationPattern(out var parameters))
            {
                Log.Error(
                    "#Shuffler#Unable to RecolorChipsForNoMatches because current selected level is null or does not contain " +
                    "generator patterns with ColorChips");
                return null;
            }
            if (parameters.Find(LevelItemAttributes.COLOR)?.ItemColor is not { } color)
                Log.Error("#Shuffler#Unable to get ItemColor from chipGenerationParameters");
            else if (colorChanger.ChangeColor(color) is var result && result != present && ItemColorUtils.IsPhysical(result))
                return result;
        }
        // Reached when no draw was accepted, for instance because the generators only yield the
        // present colour. Picking from the list directly keeps the search finite.
        var others = colorChanger.AllResultColors.FindAll(color => color != present);
        return others.Count == 0 ? null : others.GetRandom();
    }

    /// <summary>
    /// Narrower than the selection for dealing: bonuses, cells under a block and cells with match
    /// blockers are left out, since their colour is not to be changed here.
    /// </summary>
    private List<Int2> GetSlotsToRecolorPositions(List<Slot>? excludedSlots) => _slots.All
        .FindAll(slot =>
            slot is { IsImaginary: false, Block: null, Chip: ColorChip { CanBeShuffled: true } chip }
            && ItemColorUtils.IsPhysical(chip.Color)
            && !slot.HasMatchBlockers()
            && excludedSlots?.Contains(slot) != true)
        .ConvertAll(slot => slot.position);

    /// <summary>
    /// Expects counts that are all below three, as the caller has checked, so a found colour needs
    /// one or two repaints. Colours outside the targets are tried first, and a target colour is
    /// chosen only when those cannot supply enough chips.
    /// </summary>
    private RepaintRequest GetRepaintRequest(List<KeyValuePair<ItemColor, int>> counts)
    {
        var others = counts.FindAll(entry => !_levelTargetColors.Contains(entry.Key));
        var request = CreateRequest(others);
        // Chips of the most frequent colour are the ones to keep, so only the others can be
        // painted. Blue 2 and green 1 leave 1 for the 1 that is needed, while blue 1 alone leaves
        // 0 for 2 and falls through to the targets.
        var repaintable = others.Sum(entry => entry.Value) - others.Select(entry => entry.Value).DefaultIfEmpty().Max();
        if (request.RepaintsCount > 0 && repaintable >= request.RepaintsCount)
            return request;
        Log.Warning("#Shuffler#Unable to GetRepaintRequest without repainting to target color chip");
        return CreateRequest(counts.FindAll(entry => _levelTargetColors.Contains(entry.Key)));

        static RepaintRequest CreateRequest(List<KeyValuePair<ItemColor, int>> counts)
        {
            if (counts.Count == 0)
                return default;
            var (color, count) = counts.MaxBy(entry => entry.Value);
            return new RepaintRequest(color, MIN_MATCH_CHIPS_COUNT - count);
        }
    }

    /// <summary>How many chips have to take a colour for a match.</summary>
    private readonly record struct RepaintRequest(ItemColor NeededColor, int RepaintsCount);
}
