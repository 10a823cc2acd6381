/*
 * Handles a swap of two bonuses and tells whether a swap would create a bonus. IsCombinationSwap
 * tries the swap on the real field through MovesFinder, scans both slots and then puts the chips
 * back. Derived rules can change the preparation of the mix, the bomb scenario and the merge
 * animation by overriding the virtual methods. The list of found solutions is one buffer reused
 * between calls, so its content is good for the current check alone.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Two bonuses swapped into each other.</summary>
public abstract partial class LevelRule
{
    /// <summary>
    /// Reused to save an allocation for each check. Despite its name it takes the solutions of both
    /// slots, and it keeps them until the next check clears it.
    /// </summary>
    private readonly List<Solution> _firstSolutions = [];

    protected virtual void PrepareMixChip(BaseChip firstSlotChip, BaseChip secondSlotChip, bool isEqualContent, bool isMajorSlot) =>
        throw new NotImplementedException();

    /// <summary>Whether a swapped bonus went off by itself.</summary>
    protected virtual bool ChipBombScenario(Slot firstSwappedSlot, Slot secondSwappedSlot) => false;

    /// <summary>
    /// The default shows nothing: it ignores the chips, positions and duration and ends after a
    /// single yield. An override that animates has to honour the duration itself.
    /// </summary>
    protected virtual IEnumerator VisualBonusesMergeAnimationRoutine(
        BaseChip chipA, BaseChip chipB, Vector3 posA, Vector3 posB, float duration)
    {
        yield return null;
    }

    /// <summary>Whether the swap would make a bonus.</summary>
    private bool IsCombinationSwap(Slot firstSwappedSlot, Slot secondSwappedSlot)
    {
        // The scan reads chips where they stand, so they must really change places first. Between
        // this line and the swap back, the field holds a position the player has not made.
        _movesFinder.SwapSlotsChips(firstSwappedSlot, secondSwappedSlot, isTempSwap: true);
        try
        {
            // Without this, a bonus found by an earlier check would make this one answer true.
            _firstSolutions.Clear();
            // A scan may answer null when it has nothing, and AddRange throws on null, hence the
            // empty list. If the first slot gives one solution without a Bomb and the second gives
            // one with it, the list holds two and the answer is true.
            _firstSolutions.AddRange(_movesFinder.ScanColorChipsSolutions(firstSwappedSlot) ?? []);
            _firstSolutions.AddRange(_movesFinder.ScanColorChipsSolutions(secondSwappedSlot) ?? []);
            return _firstSolutions.Exists(solution => solution.Bomb is not null);
        }
        finally
        {
            // Swapping the same pair again restores the field. It stands in finally so that the
            // chips return even when a scan throws, and it runs after the answer has been worked
            // out.
            _movesFinder.SwapSlotsChips(firstSwappedSlot, secondSwappedSlot, isTempSwap: false);
        }
    }

    private IEnumerator CreateBombsMix(Slot firstSlot, Slot secondSlot, BombMix mix, BaseChip firstChip, BaseChip secondChip) =>
        throw new NotImplementedException();

    private IEnumerator CreateChipMix(Slot firstSlot, Slot secondSlot, BombMix mix, BaseChip firstChip, BaseChip secondChip, float delay) =>
        throw new NotImplementedException();

    private BaseChipMix? CreateMix(Slot firstSlot, Slot secondSlot, BombMix? mix, BaseChip firstMixChip, BaseChip secondMixChip) =>
        throw new NotImplementedException();

    private BaseChipMix CreateMixChip(Slot firstSlot, Slot secondSlot, BombMix mix, BaseChip firstMixChip, BaseChip secondMixChip) =>
        throw new NotImplementedException();
}
