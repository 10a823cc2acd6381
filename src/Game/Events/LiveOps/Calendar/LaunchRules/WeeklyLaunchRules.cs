namespace Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

/// <summary>On one day of the week, every so many weeks. The weeks are counted from the first Monday of all.</summary>
public sealed class WeeklyLaunchRules : ConstantPeriodLaunchRules
{
    private const int COUNT_DAYS_IN_WEEK = 7;

    public WeeklyLaunchRules(LiveOpsActionLaunchRulesData data) : base(data)
    {
        if (data.WeekPeriod < 1 || data.WeekShift < 0)
            Log.Exception(new FormatException($"An action on \"{data.DayOfWeek}\" comes every {data.WeekPeriod} weeks, shifted by {data.WeekShift}"));
        var daysFromMonday = ((int)DaysOfWeekParser.GetDayOfWeek(data.DayOfWeek) + 6) % COUNT_DAYS_IN_WEEK;
        PeriodShift = TimeSpan.FromDays(Math.Max(data.WeekShift, 0) * COUNT_DAYS_IN_WEEK + daysFromMonday) + StartTime.TimeOfDay;
        Period = TimeSpan.FromDays(Math.Max(data.WeekPeriod, 1) * COUNT_DAYS_IN_WEEK);
    }

    protected override TimeSpan PeriodShift { get; }

    protected override TimeSpan Period { get; }
}
