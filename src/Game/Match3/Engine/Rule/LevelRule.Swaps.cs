/*
 * Carries a swap of two slots from the player's move, or from a mechanic of the field, to the
 * matches it makes. Both ways raise IsSwapping on the two slots, play the tweens, exchange the
 * chips through SwapChipsPositions, and then scan the slots for solutions. Only the player's swap
 * is judged: it needs a mix, a bomb scenario or a new match, or CancelFailingSwap takes it back. A
 * swap that counts passes through AcceptSwap, which burns the move and starts the mix. Neither
 * routine asks CanDoSwap, so that question belongs to the caller, before the start.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Swaps: who may, how they look, and what they start.</summary>
public abstract partial class LevelRule
{
    /// <summary>
    /// Searched in order by GetSwapEffectBySide, so of two entries for one side the first wins.
    /// </summary>
    [Authored] private SwapEffectType[] _swapEffects = [];
    [Authored] private ISoundData? _swapFailedSound = null;
    [Authored] private ISoundData? _swapBeginSound = null;
    /// <summary>
    /// The four tweens are defaults, used where the caller brings none: "in" moves the chip on top,
    /// "out" the one beneath it.
    /// </summary>
    [Authored] private ITweenSequenceData? _swapInHorizontalTween = null;
    [Authored] private ITweenSequenceData? _swapOutHorizontalTween = null;
    [Authored] private ITweenSequenceData? _swapInVerticalTween = null;
    [Authored] private ITweenSequenceData? _swapOutVerticalTween = null;

    /// <summary>
    /// Raised only for a player's swap that counts, when the chips have already changed slots but
    /// the move is not yet burnt.
    /// </summary>
    public event SwapDelegate? OnSwap;

    /// <summary>
    /// If either cell has no slot, the routine is empty: it ends at once, with no flag raised and
    /// no event sent.
    /// </summary>
    public virtual IEnumerator SwapByPlayerRoutine(Int2 from, Int2 to) =>
        _slots[from].OrNone() is { } first && _slots[to].OrNone() is { } second
            ? SwapByPlayerRoutine(first, second)
            : Enumerable.Empty<object>().GetEnumerator();

    /// <summary>A swap that a mechanic of the field asks for.</summary>
    public IEnumerator SwapByMechanic(
        Slot firstSwappedSlot, Slot secondSwappedSlot, IEffect? swapEffectTemplate, ITweenSequenceData? swapInTween,
        ITweenSequenceData? swapOutTween, float effectDelay)
    {
        if (firstSwappedSlot.IsSwapping || secondSwappedSlot.IsSwapping)
            yield return null;
        // The flags go up before the animation, because IsSwipeableContentSlot refuses flagged
        // slots and so keeps other swaps off them until it ends.
        firstSwappedSlot.IsSwapping = secondSwappedSlot.IsSwapping = true;
        var (firstPosition, secondPosition) = (firstSwappedSlot.Transform.Position, secondSwappedSlot.Transform.Position);
        var effect = swapEffectTemplate ?? GetSwapEffectBySide(GetSide(firstSwappedSlot, secondSwappedSlot));
        // Not awaited: the effect counts its own delay while the chips are already moving.
        EmitSwapEffect(effect, firstPosition, secondPosition, effectDelay).Forget();
        yield return VisualSwapAnimationRoutine(
            firstSwappedSlot.Chip, secondSwappedSlot.Chip, firstPosition, secondPosition, _m3Settings.SwapDuration, swapInTween, swapOutTween);
        // Until here each slot still holds its old chip; only the pictures have moved.
        SwapChipsPositions(firstSwappedSlot, secondSwappedSlot);
        firstSwappedSlot.IsSwapping = secondSwappedSlot.IsSwapping = false;
        _currentMatchCount = 0;
        Match3SceneSubmodule.InvokeSwapByMechanic(firstSwappedSlot, secondSwappedSlot);
        LetFieldReact(firstSwappedSlot, secondSwappedSlot);
        // A chip has arrived in each slot, so either may have made a line. A null result from the
        // finder counts as no solutions.
        MatchSolutions(
            [
                .. _movesFinder.ScanColorChipsSolutions(firstSwappedSlot) ?? [],
                .. _movesFinder.ScanColorChipsSolutions(secondSwappedSlot) ?? [],
            ],
            isSuccessSwapMatch: false);
    }

    /// <summary>Builds the sequence without starting it.</summary>
    public ITweenSequence? PlaySwapTween(
        ITweenSequenceData? tweenSequenceData, BaseChip? chipForMove, Vector3 toPosition, float duration)
    {
        // Null tells the caller that there is nothing to play or to wait for, as with an empty
        // slot.
        if (tweenSequenceData is null || !chipForMove.Exists())
            return null;
        chipForMove.StopSwinging();
        // Duration and target go into the data before the sequence is created from it. Data
        // without a TweenSwapValueObject gets neither and plays as authored.
        if (tweenSequenceData.GetValueObject<TweenSwapValueObject>() is { } values)
        {
            values.Duration = new Duration(duration);
            values.To = toPosition;
        }
        return tweenSequenceData.CreateTweenSequence(chipForMove.Transform);
    }

    /// <summary>
    /// Either slot may be empty; the null then moves across like a chip. A second call with the
    /// same slots restores the first state, which CancelFailingSwap relies on.
    /// </summary>
    public virtual void SwapChipsPositions(Slot firstSlot, Slot secondSlot)
    {
        // Both chips are read first, as the first assignment below overwrites one of the slots.
        var (firstChip, secondChip) = (firstSlot.Chip, secondSlot.Chip);
        secondSlot.Chip = firstChip;
        firstSlot.Chip = secondChip;
        // Sets the chip exactly on its new slot, wherever the tween left it, or if no tween was
        // played.
        if (firstChip is not null)
            firstChip.Transform.Position = secondSlot.Transform.Position;
        if (secondChip is not null)
            secondChip.Transform.Position = firstSlot.Transform.Position;
    }

    /// <summary>
    /// The order matters: from (2, 3) to (3, 3) the difference is (1, 0), and the other way round
    /// it is (-1, 0), the opposite side.
    /// </summary>
    private static Side GetSide(Slot from, Slot to) => SideUtils.ToSide(to.position - from.position);

    /// <summary>
    /// A null slot fails the pattern, so it counts as not swipeable.
    /// </summary>
    private static bool IsSwipeableContentSlot(Slot? slot) =>
        slot is { IsChipSwapAllowed: true, IsSwapping: false, IsTargetOfChipSpawner: false, IsSwapBlockedByContent: false };

    /// <summary>
    /// Stricter than IsSwipeableContentSlot: content that is being hit, is about to be hit, or is
    /// already claimed by a solution or a booster must stay where it is.
    /// </summary>
    private static bool CanSlotContentBeSwapped(Slot slot) =>
        IsSwipeableContentSlot(slot)
        && !slot.IsReceivingDamage
        && !slot.HasReservedDamage
        && !slot.IsContainContentSolution
        && !slot.IsMarkedForBoosterUse;

    /// <summary>
    /// Changes nothing, so it may be asked at any time; the answer holds only for the present state
    /// of the field.
    /// </summary>
    private bool CanDoSwap(Slot first, Slot second)
    {
        // One empty slot is allowed, so a chip can be moved into a gap; two empty slots are not.
        if (IsSwappingFullyBlocked || first == second || !CanDoTurn || (first.Chip is null && second.Chip is null))
            return false;
        if (SelectiveFieldBlockers.IsSwapBlocked(first, second) || !CanSlotContentBeSwapped(first) || !CanSlotContentBeSwapped(second))
            return false;
        // It is enough that one slot lists the other as near; the swap fails only when neither
        // does.
        if (!first.nearSlot.ContainsValue(second) && !second.nearSlot.ContainsValue(first))
            return false;
        if (first.IsMovementBlockedFromSide(second) || second.IsMovementBlockedFromSide(first))
            return false;
        // One willing chip is enough for a diagonal swap, even if the other chip lacks the
        // permission or its slot is empty.
        var isDiagonalAllowed = first.Chip is { CanBeSwappedDiagonally: true } || second.Chip is { CanBeSwappedDiagonally: true };
        return first.position.IsInRadius(second.position, 1, isDiagonalAllowed);
    }

    private IEnumerator SwapByPlayerRoutine(Slot firstSlot, Slot secondSlot)
    {
        // Unlike a mechanic's swap this one gives up at once, and leaves the flags to the swap
        // that raised them.
        if (firstSlot.IsSwapping || secondSlot.IsSwapping)
            yield break;
        firstSlot.IsSwapping = secondSlot.IsSwapping = true;
        // Kept from before the exchange: afterwards firstChip sits in secondSlot, and the steps
        // below still need to know which chip came from where.
        var (firstChip, secondChip) = (firstSlot.Chip, secondSlot.Chip);
        var (firstPosition, secondPosition) = (firstSlot.Transform.Position, secondSlot.Transform.Position);
        // Asked while the chips are still in their old slots; it sets the duration now and the
        // kind of mix later.
        var isCombination = IsCombinationSwap(firstSlot, secondSlot);
        var duration = isCombination ? _m3Settings.CombinationSwapDuration : _m3Settings.SwapDuration;

        Match3SceneSubmodule.InvokeSwapStarted(firstSlot, secondSlot);
        EmitSwapEffect(GetSwapEffectBySide(GetSide(firstSlot, secondSlot)), firstPosition, secondPosition, 0).Forget();
        SoundModule.PlaySound(_swapBeginSound);
        yield return firstChip is IBomb && secondChip is IBomb
            ? VisualBonusesMergeAnimationRoutine(firstChip, secondChip, firstPosition, secondPosition, duration)
            : VisualSwapAnimationRoutine(firstChip, secondChip, firstPosition, secondPosition, duration);
        // The exchange comes before the judgement, because the searches for matches look at the
        // slots as they are after the swap.
        SwapChipsPositions(firstSlot, secondSlot);

        var mix = FindMix(firstChip, secondChip);
        // A mix takes precedence: with one found, the bomb scenario is not even tried.
        var isBombScenario = mix is null && ChipBombScenario(firstSlot, secondSlot);
        // The search for matches runs only if both others failed. One solution does not count when
        // either swapped chip is an ingredient; two or more count in any case.
        var isSuccess = mix is not null || isBombScenario || HasSwapCreatedMatch();
        // The flags stay up on the way back too, so nobody can swap the chips before they are
        // home.
        if (!isSuccess)
            yield return CancelFailingSwap(firstSlot, secondSlot, firstChip, secondChip, firstPosition, secondPosition, duration);
        firstSlot.IsSwapping = secondSlot.IsSwapping = false;

        // Accepting comes before the matching below, so the move is burnt and MatchDate is settled
        // when the solutions are carried out.
        if (isSuccess)
            AcceptSwap();
        MatchSolutions(
            [
                .. _movesFinder.ScanColorChipsSolutions(firstSlot) ?? [],
                .. _movesFinder.ScanIngredientSolutions(firstSlot) ?? [],
                .. _movesFinder.ScanColorChipsSolutions(secondSlot) ?? [],
                .. _movesFinder.ScanIngredientSolutions(secondSlot) ?? [],
            ],
            isSuccessSwapMatch: true);

        void AcceptSwap()
        {
            _currentMatchCount = 0;
            OnSwap?.Invoke(firstSlot, secondSlot);
            Match3SceneSubmodule.InvokeSwapSuccess(firstSlot, secondSlot);
            IsFirstMoveMade = true;
            Session.BurnMove();
            // A mix or a plain match gets a new number here; after a bomb scenario the number
            // stays as it is.
            if (!isBombScenario)
                MatchDate++;
            LetFieldReact(firstSlot, secondSlot);
            // Two bombs, or a mix that was no combination swap, go to CreateBombsMix, the rest to
            // CreateChipMix. Neither chip can be null here, since FindMix returns a mix only for
            // two existing chips.
            if (mix is not null)
                StartRoutine((firstChip is IBomb && secondChip is IBomb) || !isCombination
                    ? CreateBombsMix(firstSlot, secondSlot, mix, firstChip!, secondChip!)
                    : CreateChipMix(
                        firstSlot, secondSlot, mix, firstChip!, secondChip!, _m3Settings.HitSecondStageDuration + _m3Settings.CombinationDuration));
        }

        // An ingredient alone is no match.
        bool HasSwapCreatedMatch() => SearchSolutionsAfterSwap(firstSlot, secondSlot) switch
        {
            0 => false,
            1 => firstChip is not IngredientChip && secondChip is not IngredientChip,
            _ => true,
        };
    }

    /// <summary>
    /// The chips were remembered before the animation and may have been killed during it, so a
    /// dying chip makes no mix. Nor does an empty slot.
    /// </summary>
    private BombMix? FindMix(BaseChip? first, BaseChip? second) =>
        first is { IsDestroyed: false, IsKillInitedOnce: false, IsDestroying: false }
        && second is { IsDestroyed: false, IsKillInitedOnce: false, IsDestroying: false }
            ? _bombMixesConfig.Find(first, second)
            : null;

    /// <summary>Has the field settle anew, whatever the rule does now.</summary>
    private void LetFieldReact(Slot firstSlot, Slot secondSlot)
    {
        LastSwapped.Clear();
        LastSwapped.Add(firstSlot);
        LastSwapped.Add(secondSlot);
        // If the mode is Matching already, setting it again notifies nobody; the flag still asks
        // for another pass.
        _forceRecheck = true;
        SetMode(PlayingMode.Matching);
    }

    /// <summary>
    /// Expects the chips to be exchanged already, and the flags to be raised and lowered by the
    /// caller.
    /// </summary>
    private IEnumerator CancelFailingSwap(
        Slot firstSlot, Slot secondSlot, BaseChip? firstChip, BaseChip? secondChip, Vector3 firstPosition, Vector3 secondPosition, float duration)
    {
        SoundModule.PlaySound(_swapFailedSound);
        // The chips stand crosswise now: secondChip is at firstPosition, so it takes the part of
        // chip A and returns on top.
        yield return VisualSwapAnimationRoutine(secondChip, firstChip, firstPosition, secondPosition, duration);
        SwapChipsPositions(firstSlot, secondSlot);
        Match3SceneSubmodule.InvokeSwapFailed(firstSlot, secondSlot);
    }

    /// <summary>Moves chip A to place B, over chip B, which moves to place A.</summary>
    private IEnumerator VisualSwapAnimationRoutine(
        BaseChip? chipA, BaseChip? chipB, Vector3 posA, Vector3 posB, float duration, ITweenSequenceData? swapInTween = null,
        ITweenSequenceData? swapOutTween = null)
    {
        // With slots 1 wide, (2, 3) to (2, 4) differs by 0 in X, less than 0.5, and is vertical. A
        // step to (3, 3) differs by 1 and is horizontal, and so is a diagonal one.
        var isVertical = MathF.Abs(posA.X - posB.X) < _m3Settings.SlotSize / 2;
        swapInTween ??= isVertical ? _swapInVerticalTween : _swapInHorizontalTween;
        swapOutTween ??= isVertical ? _swapOutVerticalTween : _swapOutHorizontalTween;
        // Counts the tweens under way. If none starts it stays 0, and the routine ends without
        // waiting a frame.
        var running = 0;
        // The order offset is taken back only in the same life of the chip; in another life it was
        // never raised, and -1 would put the chip too low.
        var life = chipA?.Life;
        var isAOver = Play(swapInTween, chipA, posB);
        if (isAOver)
            chipA!.ChangeRenderersOrderOffset(1);
        Play(swapOutTween, chipB, posA);
        while (running > 0)
            yield return null;
        if (isAOver && chipA.Exists() && chipA.Life == life)
            chipA.ChangeRenderersOrderOffset(-1);

        bool Play(ITweenSequenceData? data, BaseChip? chip, Vector3 to)
        {
            if (PlaySwapTween(data, chip, to, duration) is not { } sequence)
                return false;
            running++;
            // A chip destroyed on its way must still complete its tween, or the count would never
            // reach 0 and both slots would stay flagged.
            sequence.MonitorTargetDestruction(isComplete: true).OnComplete(() => running--).Play(0);
            return true;
        }
    }

    private IEffect? GetSwapEffectBySide(Side side)
    {
        foreach (var entry in _swapEffects)
            if (entry.Side == side)
                return entry.Effect;
        // A rule without any effects is a valid setup and stays silent; only a gap in a filled
        // list is logged.
        if (_swapEffects.Length > 0)
            Log.Info($"#SwapEffect# for side [{side}] isn't found");
        return null;
    }

    private async ValueTask EmitSwapEffect(IEffect? template, Vector3 from, Vector3 to, float delay)
    {
        if (template is null)
            return;
        if (delay > 0)
            await Wait.Seconds(delay, cancellation: DestroyToken);
        // Looked up after the delay, as the folder may be gone by then. The effect plays midway:
        // between X 1 and X 3 it stands at 2.
        if (_match3Field.SceneFolder.OrNone() is { } folder)
            Content.EmitEffectAndPlay(template, folder, (from + to) / 2);
    }

    /// <summary>The effect of swaps towards a side.</summary>
    public record struct SwapEffectType(Side Side, IEffect? Effect);
}
