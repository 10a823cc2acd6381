namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>The row of gifts. Points open them in their order, free and gold ones alike, and fill a safe behind the last.</summary>
public sealed class BattlePassTrack(BattlePassState state, BattlePassConfig config)
{
    public IReadOnlyList<BattlePassBundle> Bundles => state.BattlePassBundles;

    public bool IsSafeStarted => OpenCount == Bundles.Count;

    public bool IsSafeCompleted => state.SafeData.RealCollectedCrystals >= config.MaxSafeCrystals;

    /// <summary>Where the player stands.</summary>
    public BattlePassProgressData Progress => GetProgress(OpenCount);

    /// <summary>How many gifts points have opened.</summary>
    public int OpenCount => state.BattlePassBundles.FindIndex(bundle => bundle.BattlePassBundleState == BattlePassBundleState.Locked) is >= 0 and var first ? first : Bundles.Count;

    /// <summary>The last gift that is open.</summary>
    public int CurrentStage => Math.Max(OpenCount - 1, 0);

    /// <summary>The same for those who remember what they have shown of the whole row.</summary>
    public BattlePassProgressData GlobalProgress => new(CurrentStage, -1);

    public int MaxGlobalProgress => Bundles.Count - 1;

    /// <summary>All since the pass began.</summary>
    public int GetCollectedPointsCount() =>
        Bundles.Sum(bundle => bundle.CollectedPoints) + state.SafeData.RealCollectedPoints
            + state.SafeData.RealCollectedCrystals / Math.Max(config.CrystalsForSafeStep, 1) * config.PointsForSafeStep;

    /// <summary>Where whoever saw that progress saw the row open.</summary>
    public int GetOpenCount(BattlePassProgressData seen)
    {
        var place = Math.Min(seen.CurrentGlobalProgress, Bundles.Count - 1);
        return seen.CurrentStepCollectedPoints >= Bundles[place].TargetPoints ? place + 1 : place;
    }

    public bool IsFirstGoldenBundle(BattlePassBundle bundle) => bundle == Bundles.FirstOrDefault(other => other.IsGold);

    /// <summary>Whether a gift for this player has opened between one look and another.</summary>
    public bool HasNewGift(BattlePassProgressData before, BattlePassProgressData now) =>
        Bundles.Take(GetOpenCount(now)).Skip(GetOpenCount(before)).Any(bundle => !bundle.IsGold || state.IsPurchased);

    /// <summary>How many of the first gifts wait to be taken. Gold ones do only for those who have the gold track.</summary>
    public int CountUncollected(int first) =>
        Bundles.Take(first).Count(bundle => bundle.BattlePassBundleState != BattlePassBundleState.Collected && (!bundle.IsGold || state.IsPurchased));

    /// <summary>The way from what somebody has seen to where the player is: one bar after the other, those of the safe last.</summary>
    public IEnumerable<BattlePassStep> GetSteps(BattlePassProgressData seen, int seenCrystals, int seenSafePoints)
    {
        for (var place = GetOpenCount(seen); place < Bundles.Count; place++)
        {
            var bundle = Bundles[place];
            var from = place == seen.CurrentGlobalProgress ? seen.CurrentStepCollectedPoints : 0;
            if (bundle.CollectedPoints > from)
                yield return new BattlePassStep(place, bundle.TargetPoints, from, bundle.CollectedPoints);
            if (bundle.CollectedPoints < bundle.TargetPoints)
                yield break;
        }
        var safe = state.SafeData;
        for (var crystals = seenCrystals; crystals < config.MaxSafeCrystals; crystals += config.CrystalsForSafeStep, seenSafePoints = 0)
        {
            var to = crystals < safe.RealCollectedCrystals ? config.PointsForSafeStep : safe.RealCollectedPoints;
            if (to > seenSafePoints)
                yield return new BattlePassStep(Bundles.Count, config.PointsForSafeStep, seenSafePoints, to);
            if (crystals >= safe.RealCollectedCrystals)
                yield break;
        }
    }

    public void AddPoints(int points)
    {
        foreach (var bundle in Bundles.Where(bundle => bundle.BattlePassBundleState == BattlePassBundleState.Locked))
        {
            var added = Math.Min(points, bundle.TargetPoints - bundle.CollectedPoints);
            bundle.CollectedPoints += added;
            points -= added;
            if (bundle.CollectedPoints < bundle.TargetPoints)
                return;
            bundle.BattlePassBundleState = BattlePassBundleState.ReadyForUnlock;
        }
        FillSafe(points);
    }

    /// <summary>A full safe takes no more.</summary>
    private void FillSafe(int points)
    {
        var safe = state.SafeData;
        if (IsSafeCompleted)
            return;
        var (crystals, collected) = (safe.RealCollectedCrystals, safe.RealCollectedPoints + points);
        if (collected >= config.PointsForSafeStep)
        {
            crystals = Math.Min(crystals + config.CrystalsForSafeStep, config.MaxSafeCrystals);
            collected = crystals == config.MaxSafeCrystals ? config.PointsForSafeStep : collected - config.PointsForSafeStep;
        }
        state.SafeData = safe with { RealCollectedCrystals = crystals, RealCollectedPoints = collected };
    }

    private BattlePassProgressData GetProgress(int openCount)
    {
        var place = Math.Min(openCount, Bundles.Count - 1);
        return new BattlePassProgressData(place, Bundles[place].CollectedPoints);
    }
}

/// <summary>A bar that fills.</summary>
/// <param name="Place">Of the gift that it opens; behind the last one it is the safe's.</param>
public readonly record struct BattlePassStep(int Place, int Length, int From, int To)
{
    public bool IsFull => To == Length;
}
