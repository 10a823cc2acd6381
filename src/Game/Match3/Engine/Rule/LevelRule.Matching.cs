using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Matches that are hit, and the bonuses they make.</summary>
public abstract partial class LevelRule
{
    /// <summary>By the number of the match within one move.</summary>
    [Authored] private List<NumberedSound> matchSounds = [];

    [Authored] private IEffect? _createBonusCombinationEffect = null;

    /// <summary>What the matches at hand have not taken yet.</summary>
    private readonly HashSet<Slot> _openColorChips = [];

    private readonly List<Solution> _finalSolutions = [];

    /// <summary>Gives up the slots that wait for a bonus.</summary>
    private readonly List<Action> _bonusSlotReleases = [];

    /// <summary>Since the last swap.</summary>
    private int _currentMatchCount;

    public void ScanAndMatchColorChipsSolutions(Slot slot)
    {
        var solutions = _movesFinder.ScanColorChipsSolutions(slot, out var allEqualsChips);
        if (solutions is not { Count: > 0 } || allEqualsChips is not { Count: > 0 })
            return;
        foreach (var chip in allEqualsChips)
            if (chip.AfterFallingDelayStarted || chip.ParentSlot.OrNone() is not { Chip: not null })
                return;
        MatchDate++;
        MatchSolutions(solutions, isSuccessSwapMatch: false);
    }

    public void ResolveIngredient(Slot slot)
    {
        if (_movesFinder.ScanIngredientSolutions(slot) is not { Count: > 0 } solutions)
            return;
        MatchDate++;
        MatchSolutions(solutions, isSuccessSwapMatch: false);
    }

    /// <summary>How many chips would match at the two slots.</summary>
    public int SearchSolutionsAfterSwap(Slot firstSwappedSlot, Slot secondSwappedSlot) =>
        (_movesFinder.ScanColorChipsSolutions(firstSwappedSlot)?.Sum(solution => solution.CountChips) ?? 0)
        + (_movesFinder.ScanColorChipsSolutions(secondSwappedSlot)?.Sum(solution => solution.CountChips) ?? 0);

    private void MatchSolutions(List<Solution> solutions, bool isSuccessSwapMatch)
    {
        if (SessionInfoModule.CurrentSessionInfo is not { isPlaying: true })
            return;
        solutions.RemoveAll(solution => solution.Contents.Any(
            content => !content.Exists() || content.ParentSlot.OrNone() is not { IsSwapping: false }));
        if (solutions.Count == 0)
            return;
        MarkOpenColorChips();
        _finalSolutions.Clear();
        foreach (var solution in solutions.OrderByDescending(solution => solution.Potential))
            if (TryTakeChips(solution))
                _finalSolutions.Add(FindBonusSlot(solution));
        // What a match sets off may match at once.
        foreach (var solution in _finalSolutions.ToArray())
            MatchSolution(solution, isSuccessSwapMatch);
    }

    private void MarkOpenColorChips()
    {
        _openColorChips.Clear();
        foreach (var slot in _slots.All)
            if (slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false) is IColoredMatchable)
                _openColorChips.Add(slot);
    }

    /// <summary>A chip belongs to the first match that wants it. Ingredients are matched in any case.</summary>
    private bool TryTakeChips(Solution solution)
    {
        if (solution.HasIngredient)
            return true;
        if (!solution.Contents.All(content => _openColorChips.Contains(content.ParentSlot!)))
            return false;
        _openColorChips.ExceptWith(solution.Contents.Select(content => content.ParentSlot!));
        return true;
    }

    /// <summary>Two matches of one swap must not place their bonuses on the same swapped slot.</summary>
    private static Solution FindBonusSlot(Solution solution)
    {
        if (solution == Solution.Empty)
            Log.Error("#Solution# Solution is empty");
        else if (solution.FoundCentralSlot is { } central)
            LastSwapped.Remove(central);
        return solution;
    }

    private void MatchSolution(Solution solution, bool isSuccessSwapMatch)
    {
        Match3SceneSubmodule.InvokeBeforeExplodeSolution(solution);
        var bonusSlot = solution.FoundCentralSlot.OrNone();
        var releaseUnlessHit = solution.Bomb is not null && bonusSlot is not null ? KeepSlotForBonus(solution, bonusSlot) : null;
        PlayMatchSound();
        _hasOnlyDeadSolutions = false;
        Match3SceneSubmodule.InvokeSolutionMatched(solution.GetMatchData());
        var reason = solution.HasIngredient ? HitReason.Reaction : HitReason.Matching;
        solution.MatchContent(isSuccessSwapMatch ? reason | HitReason.SuccessSwap : reason, Session);
        releaseUnlessHit?.Invoke();
    }

    /// <summary>
    /// Lets nothing into the slot until the match has emptied it and its bonus stands there, or until the match's hit has left a
    /// chip in it. The answer gives the slot up if no hit has reached it.
    /// </summary>
    private Action KeepSlotForBonus(Solution solution, Slot slot)
    {
        var matchDate = MatchDate;
        object locker = solution;
        var effect = Content.EmitEffectAndPlay(_createBonusCombinationEffect, slot.Transform);
        slot.AddFallingInSlotLocker(locker);
        _chipsScatterer.BlockScatteringToSlot(slot, false, locker);
        _chipsScatterer.BlockScatteringToSlot(slot, true, locker);
        Match3SceneSubmodule.OnSlotAfterHit += OnSlotAfterHit;
        _bonusSlotReleases.Add(Release);
        return () =>
        {
            if (!slot.IsActiveHit && slot.Chip is not null)
                Release();
        };

        void OnSlotAfterHit(Slot hitSlot, HitInfo hit)
        {
            if (hitSlot != slot)
                return;
            if (slot.Chip is null)
            {
                Match3SceneSubmodule.OnSlotAfterHit -= OnSlotAfterHit;
                EmitBombFromSolution(solution, slot, effect);
                Release();
            }
            else if (hit.MatchDate == matchDate && hit.CenterCombination == slot && !slot.Chip.IsDestroying)
            {
                Release();
            }
        }

        void Release()
        {
            if (!_bonusSlotReleases.Remove(Release))
                return;
            Match3SceneSubmodule.OnSlotAfterHit -= OnSlotAfterHit;
            slot.RemoveFallingInSlotLocker(locker);
            _chipsScatterer.UnblockScatteringToSlot(slot, false, locker);
            _chipsScatterer.UnblockScatteringToSlot(slot, true, locker);
        }
    }

    private void ReleaseBonusSlots()
    {
        foreach (var release in _bonusSlotReleases.ToArray())
            release();
    }

    private void EmitBombFromSolution(Solution solution, Slot centralSlot, IEffect? createBonusCombinationEffectInstance)
    {
        var bonus = _match3Field.Add(solution.Bomb!, centralSlot, solution.Color);
        if (bonus is NodeBomb && Match3Module.LevelSession.Value is { } session)
            session.CreatedRainbowBalls++;
        bonus.BirthDate = MatchDate;
        Match3SceneSubmodule.InvokeCombinationComplete(solution.MatchType);
        bonus.PlayAnimation(ContentAnimator.CREATE);
        bonus.PlayCreateByMatchAnimation();
        if (createBonusCombinationEffectInstance.Exists())
            createBonusCombinationEffectInstance.SceneObject.SetParent(bonus.SceneObject);
        centralSlot.IsSwapping = false;
    }

    private void PlayMatchSound()
    {
        _currentMatchCount++;
        if (matchSounds.Count == 0)
            return;
        var index = matchSounds.FindIndex(entry => entry.Number == _currentMatchCount);
        SoundModule.PlaySound(matchSounds[index < 0 ? ^1 : index].Sound);
    }
}
