using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Cascades.Impl;

/// <inheritdoc/>
public sealed record CascadeState : ICascadeState
{
    public bool IsActive { get; init; }

    public int Collected { get; init; }

    public int AddToCollectedInWindow { get; init; }

    public int LastViewedRewardIndex { get; init; } = -1;

    public TokenAmountById? FinalReward { get; init; }

    public IReadOnlyList<CascadeStep> Steps { get; init; } = [];

    public IReadOnlySet<int> GivenRewards { get; init; } = new HashSet<int>();

    /// <summary>With all points collected one is still in the last stage, at its end.</summary>
    public int GetTargetProgressByCollectedPoints(int collected) => Steps.Count == 0 ? 0 : Steps[GetStage(collected)].Target;

    public int GetPrevTargetProgressByCollectedPoints(int collected) => GetStage(collected) is > 0 and var stage ? Steps[stage - 1].Target : 0;

    public bool IsRewardUnlocked(int rewardId, int collected)
    {
        if (rewardId >= 0 && rewardId < Steps.Count)
            return collected >= Steps[rewardId].Target;
        Log.Exception(new ArgumentOutOfRangeException(nameof(rewardId), "Reward id is out of range."));
        return false;
    }

    public bool IsRewardGiven(int rewardId) => GivenRewards.Contains(rewardId);

    public int GetFirstLockedStep(int collected) => Steps.TakeWhile(step => collected >= step.Target).Count();

    public int GetReadyForGiveRewards(int collected, out int lastOpenRewardIndex)
    {
        lastOpenRewardIndex = GetFirstLockedStep(collected) - 1;
        return Enumerable.Range(0, lastOpenRewardIndex + 1).Count(rewardId => !IsRewardGiven(rewardId));
    }

    public int GetMaxPossibleCollected() => Steps.Count == 0 ? 0 : Steps[^1].Target;

    public int GetStageProgress(int collected) => Math.Max(collected - GetPrevTargetProgressByCollectedPoints(collected), 0);

    public int GetStageTargetProgress(int collected) => GetTargetProgressByCollectedPoints(collected) - GetPrevTargetProgressByCollectedPoints(collected);

    private int GetStage(int collected) => Math.Min(GetFirstLockedStep(collected), Steps.Count - 1);
}
