using Newtonsoft.Json;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>What a contest asks for and what it pays. A contest goes on with the one that it began with.</summary>
public sealed class WeeklyContestConfig
{
    /// <summary>With fewer people there are no places.</summary>
    [JsonProperty("_enoughUsersCount")]
    public int EnoughUsersCount { get; set; }

    [JsonProperty("_maxActiveEventsCount")]
    public int MaxActiveEventsCount { get; set; }

    [JsonProperty("_rewardsByPlace")]
    public List<WeeklyContestRewardForPlaceData> RewardsByPlace { get; set; } = [];

    /// <summary>In the order in which they are shown.</summary>
    [JsonProperty("_challenges")]
    public List<ChallengeBalance> Challenges { get; set; } = [];

    [JsonProperty("_events")]
    public List<EventBalance> Events { get; set; } = [];

    /// <summary>From the first to the last.</summary>
    [JsonProperty("_stagesData")]
    public List<WeeklyContestStageData> StagesData { get; set; } = [];

    [JsonIgnore]
    public int MaxPossibleProgress => StagesData[^1].TargetProgress;

    /// <summary>The one that so many tokens lie in. Who has all of a stage is in the next one, but for the last.</summary>
    public WeeklyContestStageData GetStageData(int progress) => StagesData.Find(stage => stage.TargetProgress > progress) ?? StagesData[^1];

    /// <summary>The last one that so many tokens have completed. Behind the last stage it is the one before that.</summary>
    public WeeklyContestStageData? GetPreviousStageData(int progress) =>
        progress >= MaxPossibleProgress ? StagesData.SkipLast(1).LastOrDefault() : StagesData.FindLast(stage => stage.TargetProgress <= progress);

    public ChallengeBalance? GetChallengeBalance(string challengeName) => Challenges.Find(challenge => challenge.ChallengeName == challengeName);

    public EventBalance? GetEventBalance(string eventName) => Events.Find(balance => balance.EventName == eventName);

    /// <summary>By these names other features know the rewards, and know them as they are called now.</summary>
    public void TakeBundleNames(WeeklyContestConfig current)
    {
        foreach (var (stage, currentStage) in StagesData.Zip(current.StagesData))
            foreach (var (reward, currentReward) in stage.Rewards.Zip(currentStage.Rewards))
                reward.BundleName = currentReward.BundleName;
        foreach (var (reward, currentReward) in RewardsByPlace.Zip(current.RewardsByPlace))
            reward.BundleName = currentReward.BundleName;
    }
}

public sealed class WeeklyContestRewardForPlaceData
{
    public string BundleName { get; set; } = "";

    public int Place { get; set; }

    public List<TokenAmountById> Rewards { get; set; } = [];
}

/// <summary>A part of the way to the highest rank.</summary>
public sealed class WeeklyContestStageData
{
    /// <summary>So many tokens complete it.</summary>
    public int TargetProgress { get; set; }

    [JsonProperty("RewarsdsData")]
    public List<WeeklyContestStageRewardsData> Rewards { get; set; } = [];
}

public sealed class WeeklyContestStageRewardsData
{
    public string BundleName { get; set; } = "";

    /// <summary>So many tokens pay it.</summary>
    public int TargetProgress { get; set; }

    public List<TokenAmountById> Rewards { get; set; } = [];
}

/// <summary>A task of every contest. Behind its last milestone come others, each a step further.</summary>
public sealed class ChallengeBalance
{
    [JsonProperty("_challengeName")]
    public string ChallengeName { get; set; } = "";

    [JsonProperty("_milestones")]
    public List<MilestoneBalance> Milestones { get; set; } = [];

    [JsonProperty("_loopedMilestoneTargetProgressStep")]
    public int LoopedMilestoneTargetProgressStep { get; set; }

    [JsonProperty("_loopedMilestoneReward")]
    public int LoopedMilestoneReward { get; set; }
}

/// <summary>A task that follows another event.</summary>
public sealed class EventBalance
{
    /// <summary>The event's type in the calendar.</summary>
    [JsonProperty("_eventName")]
    public string EventName { get; set; } = "";

    /// <summary>The highest are chosen first.</summary>
    [JsonProperty("_priority")]
    public int Priority { get; set; }

    [JsonProperty("_milestones")]
    public List<MilestoneBalance> Milestones { get; set; } = [];
}

public sealed class MilestoneBalance
{
    [JsonProperty("_targetProgress")]
    public int TargetProgress { get; set; }

    /// <summary>In tokens of the contest.</summary>
    [JsonProperty("_reward")]
    public int Reward { get; set; }
}
