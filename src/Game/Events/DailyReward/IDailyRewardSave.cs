namespace Orvat.DeveVudodad.DailyReward;

/// <summary>Rewards for coming every day, on a track for the week and one for the month.</summary>
public interface IDailyRewardSave
{
    /// <summary>Rewards given of the current month.</summary>
    int LastMonthReward { get; set; }

    /// <summary>Rewards given of the current week.</summary>
    int LastWeekReward { get; set; }

    /// <summary>Of the device's local time.</summary>
    long LastRewardCheckTicks { get; set; }

    bool NeedGiveWeekReward { get; set; }

    bool NeedGiveMonthReward { get; set; }
}
