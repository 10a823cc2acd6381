using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Two bonuses swapped into each other.</summary>
public abstract partial class LevelRule
{
    private readonly List<Solution> _firstSolutions = [];

    protected virtual void PrepareMixChip(BaseChip firstSlotChip, BaseChip secondSlotChip, bool isEqualContent, bool isMajorSlot)
    {
        var isKilledInMix = firstSlotChip is IMixable { IsKilledInMix: true };
        if (firstSlotChip is not IMixable || isKilledInMix && !isMajorSlot)
        {
            if (firstSlotChip is IBomb)
                firstSlotChip.Kill();
            return;
        }
        firstSlotChip.IsDestroyingEffectBlocked = isEqualContent || isKilledInMix;
        if (firstSlotChip.ParentSlot is { } slot)
            HitByMix(slot);
    }

    /// <summary>Whether a swapped bonus went off by itself.</summary>
    protected virtual bool ChipBombScenario(Slot firstSwappedSlot, Slot secondSwappedSlot) => false;

    protected virtual IEnumerator VisualBonusesMergeAnimationRoutine(
        BaseChip chipA, BaseChip chipB, Vector3 posA, Vector3 posB, float duration)
    {
        yield return null;
    }

    /// <summary>Whether the swap would make a bonus.</summary>
    private bool IsCombinationSwap(Slot firstSwappedSlot, Slot secondSwappedSlot)
    {
        _movesFinder.SwapSlotsChips(firstSwappedSlot, secondSwappedSlot, isTempSwap: true);
        try
        {
            _firstSolutions.Clear();
            _firstSolutions.AddRange(_movesFinder.ScanColorChipsSolutions(firstSwappedSlot) ?? []);
            _firstSolutions.AddRange(_movesFinder.ScanColorChipsSolutions(secondSwappedSlot) ?? []);
            return _firstSolutions.Exists(solution => solution.Bomb is not null);
        }
        finally
        {
            _movesFinder.SwapSlotsChips(firstSwappedSlot, secondSwappedSlot, isTempSwap: false);
        }
    }

    private IEnumerator CreateBombsMix(Slot firstSlot, Slot secondSlot, BombMix mix, BaseChip firstChip, BaseChip secondChip)
    {
        if (firstSlot.Chip is not { } chipInFirst || secondSlot.Chip is not { } chipInSecond)
            yield break;
        if (CreateMix(firstSlot, secondSlot, mix) is not { } created)
            yield break;
        created.ExplodedSlot = secondSlot;
        created.SecondSlot = firstSlot;
        created.Prepare(firstChip, secondChip);
        var isEqualContent = firstChip.EqualContent(secondChip);
        var explodedSlot = created.ExplodedSlot;
        PrepareMixChip(chipInSecond, chipInFirst, isEqualContent, !isEqualContent || secondSlot == explodedSlot);
        PrepareMixChip(chipInFirst, chipInSecond, isEqualContent, !isEqualContent || firstSlot == explodedSlot);
        created.Activate();
    }

    /// <summary>First the match that the swap made leaves its bonus. Both slots keep what they hold until then.</summary>
    private IEnumerator CreateChipMix(Slot firstSlot, Slot secondSlot, BombMix mix, BaseChip firstChip, BaseChip secondChip, float delay)
    {
        var (first, second) = (new MixPartner(firstChip), new MixPartner(secondChip));
        firstSlot.AddGravityLocker(mix);
        secondSlot.AddGravityLocker(mix);
        try
        {
            if (delay > 0)
                yield return new WaitForSecondsStable(delay);
        }
        finally
        {
            firstSlot.RemoveGravityLocker(mix);
            secondSlot.RemoveGravityLocker(mix);
        }
        if (firstSlot.Chip is not { } chipInFirst || secondSlot.Chip is not { } chipInSecond || CreateMix(firstSlot, secondSlot, mix) is not { } created)
            yield break;
        (firstChip, secondChip) = (first.Get(Content), second.Get(Content));
        created.ExplodedSlot = firstSlot;
        created.SecondSlot = secondSlot;
        created.Prepare(firstChip, secondChip);
        if (chipInFirst is not IBomb or IMixable)
            HitByMix(firstSlot);
        if (chipInSecond is not IBomb or IMixable)
            HitByMix(secondSlot);
        created.Activate();
        KillUnlessHit(firstChip);
        KillUnlessHit(secondChip);
    }

    private BaseChipMix? CreateMix(Slot firstSlot, Slot secondSlot, BombMix mix)
    {
        if (mix.mix is not { } template)
        {
            Log.Error($"The mix of {mix.firstBomb} and {mix.secondBomb} has no template");
            return null;
        }
        var created = Content.Emit(template);
        created.Transform.Position = firstSlot.Transform.Position;
        LastSwapped.Clear();
        LastSwapped.Add(firstSlot);
        LastSwapped.Add(secondSlot);
        return created;
    }

    private void HitByMix(Slot slot) => slot.TryHit(new HitInfo(MatchDate, HitReason.Matching));

    private static void KillUnlessHit(BaseChip chip)
    {
        if (!chip.IsAffectedByHitOrDestroying)
            chip.Kill();
    }

    /// <summary>A swapped chip. If a match takes it before the mix begins, one of its kind and colour stands in for it.</summary>
    private sealed class MixPartner
    {
        private readonly BaseChip _template;
        private readonly ItemColor? _color;
        private BaseChip? _chip;

        public MixPartner(BaseChip chip)
        {
            _chip = chip;
            _template = chip.Original?.GetComponent<BaseChip>() ?? chip;
            _color = chip.Colored?.Color;
            chip.OnKillingStarted += Forget;

            void Forget()
            {
                chip.OnKillingStarted -= Forget;
                _chip = null;
            }
        }

        public BaseChip Get(Content content)
        {
            if (_chip is not null)
                return _chip;
            var standIn = content.Emit(_template);
            if (_color is { } color)
                standIn.Colored?.Repaint(color);
            return standIn;
        }
    }
}
