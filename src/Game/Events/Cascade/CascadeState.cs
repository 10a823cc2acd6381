using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.LineEvents;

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

    public StageLine Line => new([.. Steps.Select(step => step.Target)]);

    public bool IsRewardUnlocked(int rewardId, int collected)
    {
        if (rewardId >= 0 && rewardId < Steps.Count)
            return collected >= Steps[rewardId].Target;
        Log.Exception(new ArgumentOutOfRangeException(nameof(rewardId), "Reward id is out of range."));
        return false;
    }

    public bool IsRewardGiven(int rewardId) => GivenRewards.Contains(rewardId);

    public int GetFirstLockedStep(int collected) => Line.CountCompleted(collected);

    public int GetMissingPoints(int collected) => Math.Max(Line.Ends.FirstOrDefault(end => end > collected) - collected, 0);

    public int GetReadyForGiveRewards(int collected, out int lastOpenRewardIndex)
    {
        lastOpenRewardIndex = GetFirstLockedStep(collected) - 1;
        return Enumerable.Range(0, lastOpenRewardIndex + 1).Count(rewardId => !IsRewardGiven(rewardId));
    }
}
