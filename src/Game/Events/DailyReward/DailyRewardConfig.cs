using Newtonsoft.Json;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.DailyReward;

public sealed record DailyRewardConfig
{
    /// <summary>The next level of those who are given anything.</summary>
    [JsonProperty("_enableLevel")]
    public int EnableLevel { get; init; }

    /// <summary>How long after midnight a day begins.</summary>
    [JsonProperty("_rewardTimeMinutes")]
    public int RewardTimeMinutes { get; init; }

    /// <summary>In the order of their days.</summary>
    [JsonProperty("_monthRewards")]
    public IReadOnlyList<MonthReward> MonthRewards { get; init; } = [];

    [JsonProperty("_weekRewards")]
    public IReadOnlyList<WeekReward> WeekRewards { get; init; } = [];

    [JsonIgnore]
    public int WeekLength => WeekRewards.Count;

    [JsonIgnore]
    public int MonthLength => MonthRewards is [.., var last] ? last.Day : 0;

    public IReadOnlyList<TokenAmountById> GetWeekRewards(int day) => day >= 1 && day <= WeekLength ? WeekRewards[day - 1].Rewards : [];

    public IReadOnlyList<TokenAmountById> GetMonthRewards(int day) => MonthRewards.FirstOrDefault(reward => reward.Day == day)?.Rewards ?? [];

    /// <summary>How far a day lies on a bar that has its chests at equal distances, the first one at 1.</summary>
    public float GetMonthStage(int day)
    {
        var (stage, passed) = (0, 0);
        foreach (var reward in MonthRewards)
        {
            if (day < reward.Day)
                return stage + (float)(day - passed) / (reward.Day - passed);
            (stage, passed) = (stage + 1, reward.Day);
        }
        return stage;
    }

    /// <summary>The number of a day since the calendar began.</summary>
    /// <param name="ticks">Local time.</param>
    internal long GetDay(long ticks) => (ticks - RewardTimeMinutes * TimeSpan.TicksPerMinute) / TimeSpan.TicksPerDay;
}

public sealed record MonthReward
{
    [JsonProperty("_day")]
    public int Day { get; init; }

    [JsonProperty("_rewards")]
    public IReadOnlyList<TokenAmountById> Rewards { get; init; } = [];
}

public sealed record WeekReward
{
    [JsonProperty("_rewards")]
    public IReadOnlyList<TokenAmountById> Rewards { get; init; } = [];
}
