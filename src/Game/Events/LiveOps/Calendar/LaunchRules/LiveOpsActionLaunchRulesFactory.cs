namespace Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

public static class LiveOpsActionLaunchRulesFactory
{
    /// <summary>"mo" is every so many weeks, "mo," each Monday, "every" each day. Without a day of the week the day of the month counts.</summary>
    public static LiveOpsActionLaunchRules Create(LiveOpsActionLaunchRulesData data) => data.DayOfWeek switch
    {
        null or "" => data.DayOfMonth < 1 ? new LiveOpsActionLaunchRules(data) : new MonthlyLaunchRules(data),
        DaysOfWeekParser.EVERY_DAY_STRING => new DailyLaunchRules(data),
        var days when days.Contains(',') => new DailyLaunchRules(data),
        _ => new WeeklyLaunchRules(data),
    };
}
