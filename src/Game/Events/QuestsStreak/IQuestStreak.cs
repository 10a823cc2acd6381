namespace Orvat.DeveVudodad.QuestsStreak;

/// <summary>Rewards those who finish a quest goal without losing a level.</summary>
public interface IQuestStreak
{
    bool IsEnabled { get; }

    /// <summary>Empty while the streak is off.</summary>
    string GetQuestStreakAnalyticsData();
}

public sealed class MockQuestStreakModule : IQuestStreak
{
    public bool IsEnabled => false;

    public string GetQuestStreakAnalyticsData() => "";
}
