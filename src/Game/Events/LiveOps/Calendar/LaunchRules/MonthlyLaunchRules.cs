/*
 * Supplies the start date that the inherited launch check works from: the configured day of the
 * present month at the start time, or the month before if that moment is still ahead.
 */
namespace Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

/// <summary>Once a month. A month that is too short has it on its last day.</summary>
public sealed class MonthlyLaunchRules(LiveOpsActionLaunchRulesData data) : PeriodicLaunchRules(data)
{
    private readonly int _dayOfMonth = data.DayOfMonth;

    public override LiveOpsActionData GetActionDataForVariant(LiveOpsActionData actionData) => actionData.WithMonthlyStartDay(_dayOfMonth);

    public override DateTime GetLastStartedActionDate(DateTime currentTimeUtc)
    {
        var now = StartTime.ToClock(currentTimeUtc.Ticks);
        var start = GetStart(now);
        // With day 31 on 10 March, 31 March is still ahead, so the last day of February is taken.
        return start <= now ? start : GetStart(new DateTime(now.Year, now.Month, 1).AddMonths(-1));
    }

    private DateTime GetStart(DateTime month) =>
        new DateTime(month.Year, month.Month, Math.Min(_dayOfMonth, DateTime.DaysInMonth(month.Year, month.Month))) + StartTime.TimeOfDay;
}
