using Newtonsoft.Json;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Merge;

/// <summary>The balance of the event.</summary>
public sealed record MergeConfig
{
    /// <summary>The parcels of whoever begins, no more and no fewer.</summary>
    [JsonProperty("_startTokensAmount")]
    public int StartTokensAmount { get; init; }

    [JsonProperty("_tokensCountByComplexity")]
    public List<TokensCountByComplexity> TokensCountByComplexity { get; init; } = [];

    [JsonProperty("_rewardsPointsByMergedCardsLevels")]
    public List<MergeRewardsPointsByMergedCardsLevel> RewardsPointsByMergedCardsLevels { get; init; } = [];

    /// <summary>In ascending order. Each lies at least a merge above the one before.</summary>
    [JsonProperty("_rewardsByPoints")]
    public List<MergeRewardsByPoints> RewardsByPoints { get; init; } = [];

    /// <summary>For four full shelves.</summary>
    [JsonProperty("_completeRewards")]
    public List<MergeReward> CompleteRewards { get; init; } = [];

    [JsonProperty("_tokensByRemoveCards")]
    public List<TokensByRemoveCard> TokensByRemoveCards { get; init; } = [];

    [JsonProperty("_mergeRewardsModificationsBalance")]
    public MergeRewardsModificationsBalance MergeRewardsModificationsBalance { get; private set; } = new();

    /// <summary>What the last parcels turn into, the largest amount first.</summary>
    [JsonProperty("_tokenRates")]
    public List<TokenRate> TokenRates { get; init; } = [];

    [JsonProperty("_dropRateSettings")]
    public DropRateSettings DropRateSettings { get; init; } = new();

    public void SetNewModificationsBalance(MergeRewardsModificationsBalance newBalance) => MergeRewardsModificationsBalance = newBalance;
}

public sealed record TokensCountByComplexity(LevelComplexity Complexity, int TokensCount);

public sealed record MergeRewardsPointsByMergedCardsLevel
{
    [JsonProperty("_level")]
    public int Level { get; init; }

    [JsonProperty("_rewardsPoints")]
    public int RewardsPoints { get; init; }
}

/// <summary>A step of the ladder.</summary>
public sealed record MergeRewardsByPoints
{
    [JsonProperty("_points")]
    public int Points { get; init; }

    [JsonProperty("_reward")]
    public MergeReward Reward { get; init; } = new();
}

public sealed record MergeReward
{
    [JsonProperty("_rewardType")]
    public MergeMilestoneRewardType RewardType { get; init; }

    [JsonProperty("_token")]
    public TokenAmountById Token { get; init; } = new();
}

public enum MergeMilestoneRewardType
{
    Token = 0,

    /// <summary>The awning rolls up, and the rest of the table is free.</summary>
    Field = 10,

    /// <summary>A face, which the season names. Who has it gets the token instead.</summary>
    Avatar = 20,
}

public sealed record TokensByRemoveCard
{
    [JsonProperty("_level")]
    public int Level { get; init; }

    [JsonProperty("_tokensCount")]
    public int TokensCount { get; init; }
}

/// <summary>Puts parcels into what others pay, in place of some of it.</summary>
public sealed record MergeRewardsModificationsBalance
{
    [JsonProperty("_bundleModifications")]
    public List<MergeBundleModification> BundleModifications { get; init; } = [];

    public List<MergeBundleModification> GetModificationsForBundle(string bundleName) =>
        BundleModifications.FindAll(modification => modification.BundleName == bundleName);
}

public sealed record MergeBundleModification
{
    [JsonProperty("_amount")]
    public int Amount { get; init; }

    [JsonProperty("_bundleName")]
    public string BundleName { get; init; } = "";

    [JsonProperty("_tokensToReplace")]
    public IReadOnlyList<int> TokensToReplace { get; init; } = [];
}

public sealed record TokenRate
{
    [JsonProperty("_amount")]
    public int Amount { get; init; }

    [JsonProperty("_reward")]
    public TokenAmountById Reward { get; init; } = new();
}

/// <summary>How likely each shelf is in the next parcel. One of them leads, so that shelves fill up one after the other.</summary>
public sealed record DropRateSettings
{
    [JsonProperty("_baseLeaderWeight")]
    public float BaseLeaderWeight { get; init; }

    [JsonProperty("_baseIncompleteWeight")]
    public float BaseIncompleteWeight { get; init; }

    [JsonProperty("_baseCompletedWeight")]
    public float BaseCompletedWeight { get; init; }

    /// <summary>The increments count once for each full shelf.</summary>
    [JsonProperty("_leaderWeightIncrement")]
    public float LeaderWeightIncrement { get; init; }

    [JsonProperty("_incompleteWeightIncrement")]
    public float IncompleteWeightIncrement { get; init; }

    [JsonProperty("_completedWeightIncrement")]
    public float CompletedWeightIncrement { get; init; }

    [JsonProperty("_lockedFieldLeaderWeight")]
    public float LockedFieldLeaderWeight { get; init; }

    [JsonProperty("_lockedFieldIncompleteWeight")]
    public float LockedFieldIncompleteWeight { get; init; }

    [JsonProperty("_firstLoserWeight")]
    public float FirstLoserWeight { get; init; }

    [JsonProperty("_secondLoserWeight")]
    public float SecondLoserWeight { get; init; }

    /// <summary>The first shelf with a thing so far made leads.</summary>
    [JsonProperty("_firstLeaderLevel")]
    public int FirstLeaderLevel { get; init; }
}
