namespace Orvat.DeveVudodad.QuestsStreak;

public sealed class MockQuestStreak : IQuestStreak
{
    public string GetQuestStreakAnalyticsData() => "";
}
