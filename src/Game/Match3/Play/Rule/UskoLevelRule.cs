/*
 * Extends the general level rule with the way bonuses react to a swap. ChipBombScenario sets off
 * bonuses that explode on a swap, PrepareMixChip hits or kills the two chips of a mix, and
 * VisualBonusesMergeAnimationRoutine plays their flight with settings chosen by chip name. When
 * the field has been created, the rule also emits the authored closing bonus. That subscription is
 * made in Initialize and dropped on both kill and destruction.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The game's rule: how its bonuses go off on a swap, and how two of them fly together before they mix.</summary>
public sealed class UskoLevelRule : LevelRule
{
    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Authored] private MixOfBonusesSwapSettings _defaultMixOfBonusesSwapSettings = new();

    /// <summary>For certain pairs, the first that fits.</summary>
    [Authored] private List<CustomMixOfBonusesSwapSettings> _customMixOfBonusesSwapSettings = [];

    /// <summary>Played before the win.</summary>
    [Authored] private CompleteBonus? _completeBonus = null;

    public override void Initialize()
    {
        base.Initialize();
        Match3SceneSubmodule.OnFieldCreated += PrepareCompleteBonus;
    }

    public override void AddBoostersButtonsLocker(ILiveContent locker)
    {
        base.AddBoostersButtonsLocker(locker);
        _match3SceneSubmodule.DeactivateAllBoosterButtons();
    }

    /// <summary>
    /// The chips stay where they are when a bonus that cannot mix is swapped into one that can, or
    /// a boomerang into a rainbow ball. PrepareMixChip kills the first one in these cases.
    /// </summary>
    public override void SwapChipsPositions(Slot firstSlot, Slot secondSlot)
    {
        var (first, second) = (firstSlot.Chip, secondSlot.Chip);
        var isFirstOnlyRemoved = (first is IBomb and not IMixable && second is IMixable) || IsBoomerangIntoRainbow(first, second);
        if (!isFirstOnlyRemoved)
            base.SwapChipsPositions(firstSlot, secondSlot);
    }

    /// <summary>
    /// Looks at the first slot's chip alone, so the caller has to ask once for each direction of
    /// the swap.
    /// </summary>
    public bool CheckSwapBomb(Slot firstSlot, Slot secondSlot)
    {
        // A swap with an empty slot sets the bonus off only if it may also explode on a tap.
        if (firstSlot.Chip is not IBomb { IsExplodedOnSwap: true } bomb || (!bomb.IsExplodedOnTapBonusActivation && secondSlot.Chip is null))
            return false;
        _match3SceneSubmodule.InvokeBeforeExplodeBombOnSwap(firstSlot, secondSlot);
        ForceRecheck();
        SetMode(PlayingMode.Matching);
        // One date ahead, because ChipBombScenario raises the match date after both checks.
        // Raising it here would give the two bonuses of one swap different dates.
        firstSlot.TryHit(new HitInfo(MatchDate + 1, HitReason.Tap, firstSlot));
        bomb.IsMarkedForDestroy = true;
        return true;
    }

    public MixOfBonusesSwapSettings GetMixOfBonusesSwapSettings(BaseChip chipA, BaseChip chipB) =>
        _customMixOfBonusesSwapSettings.Find(custom => custom.Fits(chipA.SceneObject.Name, chipB.SceneObject.Name))?.MixOfBonusesSwapSettings
            ?? _defaultMixOfBonusesSwapSettings;

    /// <summary>Half a slot from the first place towards the second.</summary>
    public Vector3 GetBonusesSwapOffset(bool isVerticalSwap, Vector3 posA, Vector3 posB)
    {
        // With a slot size of 1 and a swap from X 2 to X 3 the offset is +0.5. In the first stage
        // one chip then flies to 3.5 and the other to 2.5, so they pass each other before both go
        // to 3.
        var half = _match3SceneSubmodule.M3Settings.SlotSize / 2;
        return isVerticalSwap ? new(0, posA.Y < posB.Y ? half : -half, 0) : new(posA.X < posB.X ? half : -half, 0, 0);
    }

    protected override void OnKill()
    {
        Match3SceneSubmodule.OnFieldCreated -= PrepareCompleteBonus;
        base.OnKill();
    }

    protected override void OnSceneObjectDestroyed()
    {
        Match3SceneSubmodule.OnFieldCreated -= PrepareCompleteBonus;
        base.OnSceneObjectDestroyed();
    }

    protected override void PrepareMixChip(BaseChip firstSlotChip, BaseChip secondSlotChip, bool isEqualContent, bool isMajorSlot)
    {
        // Chips that take no part in the mix: those that cannot mix, a boomerang going into a
        // rainbow ball, and those killed by the mix outside the major slot. Of these, bonuses are
        // killed and ordinary chips are left alone.
        if (firstSlotChip is not IMixable mixable
            || IsBoomerangIntoRainbow(firstSlotChip, secondSlotChip)
            || (mixable.IsKilledInMix && !isMajorSlot))
        {
            if (firstSlotChip is IBomb)
                firstSlotChip.Kill();
            return;
        }
        // Has to be set before the hit, which may already start the destruction.
        firstSlotChip.IsDestroyingEffectBlocked = isEqualContent || mixable.IsKilledInMix;
        firstSlotChip.ParentSlot?.TryHit(new HitInfo(MatchDate, HitReason.Mix | HitReason.SuccessSwap));
    }

    /// <summary>Both bonuses of a swap may go off.</summary>
    protected override bool ChipBombScenario(Slot firstSwappedSlot, Slot secondSwappedSlot)
    {
        // The single bars matter: with a double one, a first success would keep the other bonus
        // from being checked.
        var isActivated = base.ChipBombScenario(firstSwappedSlot, secondSwappedSlot)
            | CheckSwapBomb(firstSwappedSlot, secondSwappedSlot)
            | CheckSwapBomb(secondSwappedSlot, firstSwappedSlot);
        if (isActivated)
            IncreaseMatchDate();
        return isActivated;
    }

    protected override IEnumerator VisualBonusesMergeAnimationRoutine(BaseChip chipA, BaseChip chipB, Vector3 posA, Vector3 posB, float duration)
    {
        var settings = GetMixOfBonusesSwapSettings(chipA, chipB);
        // Compared with a small tolerance, as positions are floats and two slots of one column may
        // differ slightly.
        var isVertical = MathF.Abs(posA.X - posB.X) < 0.001f;
        var length = settings.SwapFirstStageDuration;
        if (settings.NeedChangeSortingLayer)
        {
            chipA.SetSortingLayerWithOrderOffset(settings.NewSortingLayer, settings.SortingOrderOffset);
            chipB.SetSortingLayerWithOrderOffset(settings.NewSortingLayer, settings.SortingOrderOffset);
        }

        var firstStage = isVertical ? settings.FirstStageVerticalTween : settings.FirstStageHorizontalTween;
        if (settings.IsTwoStageSwap)
        {
            length += settings.SwapSecondStageDuration;
            var secondStage = isVertical ? settings.SecondStageVerticalTween : settings.SecondStageHorizontalTween;
            var offset = GetBonusesSwapOffset(isVertical, posA, posB);
            // The end of the first chip's tween starts the second stage for both chips. If
            // PlaySwapTween gives null here, neither gets a second stage, though the routine still
            // waits for its duration.
            PlaySwapTween(firstStage, chipA, posB + offset, settings.SwapFirstStageDuration)?.OnComplete(() =>
            {
                PlaySwapTween(secondStage, chipA, posB, settings.SwapSecondStageDuration)?.Play(0);
                PlaySwapTween(secondStage, chipB, posB, settings.SwapSecondStageDuration)?.Play(0);
            }).Play(0);
            PlaySwapTween(firstStage, chipB, posA + offset, settings.SwapFirstStageDuration)?.Play(0);
        }
        else
        {
            PlaySwapTween(firstStage, chipA, posB, settings.SwapFirstStageDuration)?.Play(0);
            PlaySwapTween(settings.SecondBonusTween, chipB, posB, settings.SwapFirstStageDuration)?.Play(0);
            // Lifts the second chip's drawing order, as both end at the same place.
            chipB.ChangeRenderersOrderOffset(1);
        }
        SoundModule.PlaySound(settings.MixStartSound);
        if (settings.Effect is { } template && chipB.ParentSlot.OrNone() is { } slot)
            Content.EmitEffectAndPlay(template, slot.Transform);
        // Waits by the authored durations and not for the tweens, so a missing tween does not
        // shorten the merge. Two stages of 0.2 make 0.4 seconds.
        yield return new WaitSeconds(length);
    }

    private static bool IsBoomerangIntoRainbow(BaseChip? first, BaseChip? second) => first is UskoBoomerang && second is UskoRainbowBall;

    /// <summary>
    /// The closing bonus is made with the field, long before it plays. UskoFinalBlast, for one,
    /// enters itself in the current rule when it is enabled.
    /// </summary>
    private void PrepareCompleteBonus(ILevelSession? session)
    {
        if (_completeBonus is not null)
            Content.Emit(_completeBonus);
    }
}
