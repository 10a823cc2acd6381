/*
 * Changes the colours of chips for two opposite ends: repainting gives one colour enough chips for
 * a match before the chips are dealt, and recolouring breaks up matches that stand on the field.
 * For a new field both are joined: repaint, lift the chips, search for a move, deal, then clear
 * matches except on the slots of the move. The colours of the level's goals are kept in a set,
 * which protects those chips while repainting towards a match.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Gives chips other colours where dealing them anew is not enough.</summary>
public sealed partial class Shuffler
{
    /// <summary>
    /// The most passes that RecolorChipsForNoMatches makes before it gives up with an error.
    /// </summary>
    public const int RESHUFFLE_LIMIT = 100;

    private const int MostColorDraws = 20;

    private readonly HashSet<ItemColor> _levelTargetColors = [];

    /// <summary>The player must not lose chips of the colours that the level asks for.</summary>
    public void DetermineLevelTargetColors()
    {
        // Cleared first, so a repeated call follows the current goals. Without a session the set
        // stays empty.
        _levelTargetColors.Clear();
        foreach (var goal in _sessionInfoModule.CurrentSessionInfo?.GetGoals.OfType<ColorCollectionGoal>() ?? [])
            _levelTargetColors.UnionWith(goal.ColorTarget.Keys);
    }

    /// <summary>Makes sure that some colour has enough chips for a match. False when it has them already.</summary>
    public bool TryRepaintChipsForShuffleToMinimalMatchCount(List<Slot>? excludedSlots)
    {
        var free = GetFreeSlots(excludedSlots, onlyColorChipsAndBonuses: true, ignoreRainbowBall: true);
        var chips = free.ConvertAll(slot => slot.Chip).OfType<ColorChip>().ToList();
        var countByColor = chips.CountBy(chip => chip.Color).ToList();
        // False also when fewer than three slots are free, as no repaint could then make a match.
        if (free.Count < MIN_MATCH_CHIPS_COUNT || countByColor.Exists(color => color.Value >= MIN_MATCH_CHIPS_COUNT))
            return false;
        var (neededColor, repaints) = GetRepaintRequest(countByColor);
        foreach (var chip in chips)
        {
            if (repaints == 0)
                break;
            if (chip.Color == neededColor || _levelTargetColors.Contains(chip.Color))
                continue;
            chip.Repaint(neededColor);
            repaints--;
        }
        return true;
    }

    public void RecolorAllChipsForNoMatchesExcludeIgnored(List<Slot>? excludedSlots) =>
        RecolorChipsForNoMatches([.. GetSlotsToRecolor(excludedSlots).Select(slot => slot.position)]);

    /// <summary>For a new field: the chips are in their places at once.</summary>
    public bool RecolorChipsForMove(List<Slot> presetSlots)
    {
        TryRepaintChipsForShuffleToMinimalMatchCount(presetSlots);
        // Turned into a set at once: the query looks at the chips in their slots, and they are
        // lifted out further down.
        var recolored = GetSlotsToRecolor(presetSlots).ToHashSet();
        var free = GetFreeSlots(presetSlots, onlyColorChipsAndBonuses: true, ignoreRainbowBall: true);
        // Only what may change its colour as well may change its place.
        free.RemoveAll(slot => !recolored.Contains(slot));
        var chips = LiftChips(free);
        PrepareSearch(free, presetSlots, onlyUnderColorChipsGenerators: false);
        var hasMove = TryFindMove(chips, out var move);
        if (hasMove)
            Deal(chips, free, move);
        else
            PutBack(chips, free);
        // Deal leaves the flag set, so it is cleared here for the chips that found new places.
        foreach (var chip in chips)
        {
            chip.IsShuffled = false;
            chip.Transform.LocalPosition = Vector3.Zero;
        }
        // The slots of the move keep their colours, or the move just made could be lost. Without a
        // move there are none to leave out.
        RecolorChipsForNoMatches([.. recolored.Select(slot => slot.position).Except(move.SlotPositions ?? [])]);
        return hasMove;
    }

    public void RecolorChipsForNoMatches(HashSet<Int2> positions)
    {
        // A new colour can complete a match for a chip already passed, so the positions are gone
        // through again until one pass changes nothing.
        for (var pass = 0; pass < RESHUFFLE_LIMIT; pass++)
        {
            var isClean = true;
            foreach (var position in positions)
            {
                if (_slots[position] is not { Chip: ColorChip chip } slot || !MakesMatch(slot, slot.Color))
                    continue;
                if (_sessionInfoModule.CurrentSessionInfo?.ColorChanger is { AllResultColors.Count: < 2 })
                {
                    Log.Error("LevelDesign contains only one color");
                    return;
                }
                if (!TryDrawOtherColor(chip.Color, out var color))
                    return;
                chip.Repaint(color);
                isClean = false;
            }
            if (isClean)
                return;
        }
        Log.Error("Reshuffle attempts limits exceeded!");
    }

    private IEnumerable<Slot> GetSlotsToRecolor(List<Slot>? excludedSlots) => _slots.All.Where(slot =>
        slot is { IsImaginary: false, Chip: ColorChip { CanBeShuffled: true } chip } && !slot.HasMatchBlockers()
        && ItemColorUtils.IsPhysical(chip.Color) && excludedSlots?.Contains(slot) != true);

    /// <summary>The colour that needs the fewest repaints, if possible one that the level does not ask for.</summary>
    private (ItemColor Color, int Repaints) GetRepaintRequest(List<KeyValuePair<ItemColor, int>> countByColor)
    {
        var others = countByColor.FindAll(color => !_levelTargetColors.Contains(color.Key));
        // Three or more chips outside the goal colours are enough to bring the best of their
        // colours to three. With fewer, one of the goal colours is chosen instead.
        if (others.Sum(color => color.Value) < MIN_MATCH_CHIPS_COUNT)
        {
            Log.Warning("#Shuffler#Unable to GetRepaintRequest without repainting to target color chip");
            others = countByColor.FindAll(color => _levelTargetColors.Contains(color.Key));
        }
        if (others.Count == 0)
            return default;
        // The most frequent colour needs the fewest repaints: with 2 red, 1 blue and 1 green, red
        // needs 3 - 2 = 1.
        var best = others.MaxBy(color => color.Value);
        return (best.Key, MIN_MATCH_CHIPS_COUNT - best.Value);
    }

    /// <summary>As the level's generators would choose, unless they know no other colour: then any of the level's.</summary>
    private bool TryDrawOtherColor(ItemColor former, out ItemColor color)
    {
        // Draws again when the result is the former colour or none, up to the limit. If the field
        // has no parameters to give, the draws end early and the list below decides.
        for (var draw = 0; draw < MostColorDraws; draw++)
        {
            if (!_match3Field.TryGetWeightedRandomChipParametersFromCurrentLevelGenerationPattern(out var parameters))
                break;
            color = parameters.Find(parameter => parameter.name == LevelItemAttributes.COLOR)?.ItemColor ?? ItemColor.Unknown;
            if (color != ItemColor.Unknown && color != former)
                return true;
        }
        var known = _sessionInfoModule.CurrentSessionInfo?.ColorChanger?.AllResultColors.FindAll(result => result != former) ?? [];
        color = known.GetRandom();
        if (known.Count == 0)
            Log.Error(
                "#Shuffler#Unable to RecolorChipsForNoMatches because current selected level is null or does not contain generator " +
                "patterns with ColorChips");
        return known.Count > 0;
    }
}
