namespace Server;

/// <summary>People play in the evening and sleep at night. A waking day is what they play from one morning to the next.</summary>
internal static class WakingTime
{
    private static readonly double[] Hours =
        [.3, .1, .05, .05, .05, .05, .1, .5, .6, .5, .5, .5, .7, .6, .5, .5, .6, .8, 1, 1.1, 1.2, 1.2, 1, .6];

    private static readonly double WholeDay = Hours.Sum();

    public static double DaysBetween(DateTimeOffset from, DateTimeOffset to)
    {
        var days = 0.0;
        for (var time = from; time < to;)
        {
            var next = Min(EndOfHour(time), to);
            days += Hours[time.Hour] * (next - time).TotalHours / WholeDay;
            time = next;
        }
        return days;
    }

    public static DateTimeOffset After(DateTimeOffset from, double days)
    {
        var time = from.AddDays(Math.Floor(days));
        var rest = (days - Math.Floor(days)) * WholeDay;
        while (true)
        {
            var next = EndOfHour(time);
            var share = Hours[time.Hour] * (next - time).TotalHours;
            if (share >= rest)
                return time.AddHours(rest / Hours[time.Hour]);
            rest -= share;
            time = next;
        }
    }

    private static DateTimeOffset EndOfHour(DateTimeOffset time) =>
        new DateTimeOffset(time.Year, time.Month, time.Day, time.Hour, 0, 0, time.Offset).AddHours(1);

    private static DateTimeOffset Min(DateTimeOffset one, DateTimeOffset other) => one < other ? one : other;
}
