/*
 * Turns the duration text of an action into minutes. GetMinutes returns a plain number as it
 * stands; otherwise it measures from the launch to the end that a keyword names, cuts that to
 * whole minutes and adds the offset, if the text has one. The launch ticks must be local, because
 * the ends lie on the local calendar. Text that cannot be read is logged and counts as 0.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>
/// How long an action runs: a number of minutes, or until the end of the local day, week or month, as in "to_week_end_local offset=-120",
/// which is two hours less.
/// </summary>
public static partial class LiveOpsDuration
{
    private const string ToMonthEnd = "to_month_end_local";
    private const string ToWeekEnd = "to_week_end_local";
    private const string ToDayEnd = "to_day_end_local";

    public static int GetMinutes(string duration, int monthlyStartDay, long launchTimeLocalTicks)
    {
        if (int.TryParse(duration, CultureInfo.InvariantCulture, out var minutes))
            return minutes;
        var launch = new DateTime(Math.Max(launchTimeLocalTicks, 0));
        return GetMinutesToEnd(duration, monthlyStartDay, launch) + GetOffset(duration);
    }

    private static int GetMinutesToEnd(string duration, int monthlyStartDay, DateTime launch)
    {
        // The keywords are sought anywhere in the text, since an offset may follow, and the first
        // hit wins: month, then week, then day.
        if (duration.Contains(ToMonthEnd))
            return WholeMinutes(GetNextMonthStart(launch, monthlyStartDay) - launch);
        // The week ends as the next Monday begins. A launch on Wednesday at 10:00 goes 7 - 2 = 5
        // days on from that date, which leaves 6600 minutes.
        if (duration.Contains(ToWeekEnd))
            return WholeMinutes(launch.Date.AddDays(7 - DaysSinceMonday(launch)) - launch);
        // The end is one tick before midnight, so after cutting, a launch at 00:00 gets 1439
        // minutes, not 1440.
        if (duration.Contains(ToDayEnd))
            return WholeMinutes(launch.Date.AddDays(1).AddTicks(-1) - launch);
        Log.Exception(new FormatException($"Unable to GetDurationInMinutes from string = \"{duration}\""));
        return 0;
    }

    private static int GetOffset(string duration)
    {
        var offset = OffsetPattern().Match(duration).Groups["offset"];
        if (!offset.Success)
            return 0;
        if (int.TryParse(offset.ValueSpan, CultureInfo.InvariantCulture, out var minutes))
            return minutes;
        Log.Exception(new FormatException($"Unable to parse offset value = \"{offset.Value}\" to integer"));
        return 0;
    }

    private static DateTime GetNextMonthStart(DateTime launch, int startDay)
    {
        var start = GetMonthStart(launch, startDay);
        // A start equal to the launch counts as already begun, or the duration would be 0. With
        // start day 15, a launch on 15 March runs to 15 April.
        return start > launch ? start : GetMonthStart(new DateTime(launch.Year, launch.Month, 1).AddMonths(1), startDay);
    }

    /// <summary>A month that is too short starts on its last day.</summary>
    private static DateTime GetMonthStart(DateTime month, int startDay) =>
        new(month.Year, month.Month, Math.Clamp(startDay, 1, DateTime.DaysInMonth(month.Year, month.Month)));

    /// <summary>
    /// DayOfWeek counts from Sunday as 0, so Monday gives 7 % 7 = 0 and Sunday gives 6.
    /// </summary>
    private static int DaysSinceMonday(DateTime date) => ((int)date.DayOfWeek + 6) % 7;

    private static int WholeMinutes(TimeSpan time) => (int)(time.Ticks / TimeSpan.TicksPerMinute);

    [GeneratedRegex(@"\boffset=(?<offset>-?\d+)")]
    private static partial Regex OffsetPattern();
}
