/*
 * Chooses the slots that scattered chips fly to. GetScatterChipsTargets filters all slots, orders
 * them from worst to best, strikes out some to keep enough colour chips, then reverses and cuts
 * the list. The order matters, because the striking out starts at the front and so gives up the
 * least useful targets. TryGetNeighborSlot applies the same filter when a flight needs another
 * target.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Where scattered chips go.</summary>
public sealed partial class ChipsScatterer
{
    private const int MINIMAL_COLOR_CHIPS_COUNT_ON_FIELD = 3;

    /// <summary>At most as many as wanted, the best first.</summary>
    private List<Slot> GetScatterChipsTargets(ScatterChipsParameters parameters)
    {
        var allowed = slots.All.FindAll(slot => IsScatteringToSlotAllowed(slot, parameters));
        List<Slot> improved = [], ordinary = [], lowPriority = [];
        foreach (var slot in allowed)
            (FindImprovement(slot, parameters.NeedFlyInUpperSlots) is not null ? improved
                : slot.Chip is null ? lowPriority
                : ordinary).Add(slot);
        // OrderBy is stable, so shuffling beforehand makes the choice random among slots of equal
        // priority.
        MatchThreeUtils.Shuffle(allowed);
        MatchThreeUtils.Shuffle(improved);
        MatchThreeUtils.Shuffle(ordinary);
        MatchThreeUtils.Shuffle(lowPriority);

        var ordered = parameters.NeedFlyInUpperSlots
            ? allowed.OrderBy(slot => GetUpperSlotPriority(slot, improved.Contains(slot))).ToList()
            : [.. lowPriority, .. ordinary, .. improved];
        // A spawned colour chip replaces one with another, so the number of colour chips needs
        // guarding just for other chips.
        if (parameters.SpawnedChip is not ColorChip && sessionInfoModule.CurrentSessionInfo is { Design.isReshuffleBlocked: false })
            RemoveScatteringTargetsForMinimalColorChipsCountOnField(ordered);
        ordered.Reverse();
        // With five targets and three wanted, the best three remain. A negative amount gives an
        // empty list.
        return ordered.Count > parameters.ScatteredChipsAmount ? ordered.GetRange(0, Math.Max(0, parameters.ScatteredChipsAmount)) : ordered;
    }

    private ScatteringPriorityData GetUpperSlotPriority(Slot slot, bool isImproved) =>
        new(isImproved, ingredientPathProvider.GetPathToIngredientHolder(slot, true).Count, slot.Chip is null);

    /// <summary>
    /// Empty slots qualify too. A slot whose set of blockers has become empty counts as unblocked.
    /// </summary>
    private bool IsScatteringToSlotAllowed(Slot slot, ScatterChipsParameters parameters) =>
        slot.Exists() && !slot.IsTargetOfChipSpawner && !slot.IsImaginary && slot.IsChipOpen()
        && (slot.Chip is null || IsReplaceable(slot, slot.Chip, parameters))
        && !slot.IsSwapping && slot.ReservedDamage == 0 && !IsExitOfOpenTeleport(slot) && !_waitingForSpawnBonusSlots.Contains(slot)
        && GetSlotsScatteringBlockersDictionary(parameters.NeedFlyInUpperSlots).GetValueOrDefault(slot) is not { Count: > 0 };

    /// <summary>
    /// Chips already aimed at are refused, so two flights do not share one. So is a chip equal to
    /// the spawned one in kind and parameters, as replacing it would change nothing.
    /// </summary>
    private bool IsReplaceable(Slot slot, BaseChip chip, ScatterChipsParameters parameters) =>
        chip is ColorChip colorChip && !TargetColorChips.Contains(colorChip)
        && !(chip.EqualContent(parameters.SpawnedChip)
            && chip.GetSlotContentData(slot).IsEqualParameters(parameters.ScatterChipLevelParameters));

    /// <summary>
    /// An exit is avoided while its entrance is open at the bottom, for a chip may still come
    /// through.
    /// </summary>
    private static bool IsExitOfOpenTeleport(Slot slot) =>
        slot.IsTeleportExit && slot.ConnectedTeleport.OrNone()?.ParentSlot is { } entrance && !entrance.IsMovementBlockedFromSide(Side.Bottom);

    /// <summary>Without colour chips there would be nothing left to match.</summary>
    private void RemoveScatteringTargetsForMinimalColorChipsCountOnField(List<Slot> targets)
    {
        var candidates = GetColorChipPreservationCandidatesSlots();
        var endangered = candidates.FindAll(targets.Contains);
        // With 5 candidates, 4 of them targets, this is 4 - 5 + 3 = 2: two targets are spared,
        // which with the untouched candidate makes three. With 10 candidates it is -3, and nothing
        // is removed.
        var missing = endangered.Count - candidates.Count + MINIMAL_COLOR_CHIPS_COUNT_ON_FIELD;
        for (var i = 0; i < targets.Count && missing > 0;)
        {
            if (endangered.Contains(targets[i]))
            {
                targets.RemoveAt(i);
                missing--;
            }
            else
            {
                // Advances just when nothing was removed, because RemoveAt moves the next target
                // to the same index.
                i++;
            }
        }
    }

    /// <summary>Where colour chips are, or are about to fall from a generator.</summary>
    private List<Slot> GetColorChipPreservationCandidatesSlots()
    {
        var candidates = slots.All.FindAll(
            slot => slot.IsChipOpen() && !slot.IsImaginary && slot.Chip is ColorChip chip && !TargetColorChips.Contains(chip));
        foreach (var generator in SlotGenerator.All)
        {
            if (!generator.Exists() || generator.IsGenerationBlockedByFallingBlockContent)
                continue;
            List<Slot> line = [.. generator.GetOpenSlotsLineUnderGenerator(candidates, true)];
            // Coming colour chips are spread at random over the open line, one per slot. Three
            // chips above a line of two slots add two candidates.
            for (var left = generator.GetCurrentColorChipsSequenceLengthFromGenerator(); left > 0 && line.Count > 0; left--)
            {
                var index = Randomness.Game.Next(line.Count);
                candidates.Add(line[index]);
                line.RemoveAt(index);
            }
        }
        return candidates;
    }

    /// <summary>
    /// Slots at equal distance keep their order in slots.All. Null means that no slot is allowed,
    /// and UpdateTarget then cancels the flight.
    /// </summary>
    private Slot? TryGetNeighborSlot(Slot previousSlot, ScatterChipsParameters parameters) =>
        slots.All.OrderBy(slot => slot.position.SqrDistanceTo(previousSlot.position))
            .FirstOrDefault(slot => slot != previousSlot && IsScatteringToSlotAllowed(slot, parameters));
}
