namespace Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

/// <summary>Every day, or on some days of the week.</summary>
public sealed class DailyLaunchRules(LiveOpsActionLaunchRulesData data) : ConstantPeriodLaunchRules(data)
{
    private readonly IReadOnlySet<DayOfWeek> _daysOfWeek = DaysOfWeekParser.GetDaysOfWeek(data.DayOfWeek);

    protected override TimeSpan PeriodShift => StartTime.TimeOfDay;

    protected override TimeSpan Period => TimeSpan.FromDays(1);

    protected override bool IsStart(DateTime start) => _daysOfWeek.Contains(start.DayOfWeek);
}
