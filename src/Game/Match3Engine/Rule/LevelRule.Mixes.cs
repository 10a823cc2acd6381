using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Two bonuses swapped into each other.</summary>
public abstract partial class LevelRule
{
    protected virtual void PrepareMixChip(BaseChip firstSlotChip, BaseChip secondSlotChip, bool isEqualContent, bool isMajorSlot) =>
        throw new NotImplementedException();

    /// <summary>Whether a swapped bonus went off by itself.</summary>
    protected virtual bool ChipBombScenario(Slot firstSwappedSlot, Slot secondSwappedSlot) => false;

    protected virtual IEnumerator VisualBonusesMergeAnimationRoutine(
        BaseChip chipA, BaseChip chipB, Vector3 posA, Vector3 posB, float duration)
    {
        yield return null;
    }

    private bool IsCombinationSwap(Slot firstSwappedSlot, Slot secondSwappedSlot) => throw new NotImplementedException();

    private IEnumerator CreateBombsMix(Slot firstSlot, Slot secondSlot, BombMix mix, BaseChip firstChip, BaseChip secondChip) =>
        throw new NotImplementedException();

    private IEnumerator CreateChipMix(Slot firstSlot, Slot secondSlot, BombMix mix, BaseChip firstChip, BaseChip secondChip, float delay) =>
        throw new NotImplementedException();

    private BaseChipMix? CreateMix(Slot firstSlot, Slot secondSlot, BombMix? mix, BaseChip firstMixChip, BaseChip secondMixChip) =>
        throw new NotImplementedException();

    private BaseChipMix CreateMixChip(Slot firstSlot, Slot secondSlot, BombMix mix, BaseChip firstMixChip, BaseChip secondMixChip) =>
        throw new NotImplementedException();
}
