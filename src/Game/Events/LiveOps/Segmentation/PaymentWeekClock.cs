namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Counts the weeks by which cohorts live. They begin on Monday, a minute after midnight, in UTC, and none is longer for players elsewhere.</summary>
public static class PaymentWeekClock
{
    public static readonly TimeSpan WeekStartOffset = TimeSpan.FromMinutes(1);

    /// <summary>A Monday.</summary>
    public static readonly DateTime LiveOpsCalendarBeginningUtc = new(1, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public static DateTime GetWeekStartMonday(DateTime timeUtc)
    {
        var moment = DateTime.SpecifyKind(timeUtc, DateTimeKind.Utc) - WeekStartOffset;
        return moment.Date.AddDays(-(((int)moment.DayOfWeek + 6) % 7)) + WeekStartOffset;
    }

    /// <summary>How often a week has begun since then. 0 without an anchor.</summary>
    public static int WeeksElapsed(long anchorTicks, DateTime nowUtc) => anchorTicks < 1 ? 0 : WeeksElapsed(new DateTime(anchorTicks, DateTimeKind.Utc), nowUtc);

    public static int WeeksElapsed(DateTime anchorUtc, DateTime nowUtc) => nowUtc <= anchorUtc ? 0 : (int)((GetWeekStartMonday(nowUtc) - anchorUtc).TotalDays / 7);

    /// <summary>Whether the anchor is yet to come.</summary>
    public static bool IsZeroWeek(long anchorTicks, DateTime nowUtc) => anchorTicks > 0 && nowUtc.Ticks < anchorTicks;

    public static class UtcWeek
    {
        public static DateTime StartMonday(DateTime nowUtc) => GetWeekStartMonday(nowUtc);

        public static DateTime NextStartMonday(DateTime nowUtc) => GetWeekStartMonday(nowUtc).AddDays(7);

        /// <summary>Lets things alternate from week to week.</summary>
        public static bool IsEven(DateTime nowUtc) => WeeksElapsed(LiveOpsCalendarBeginningUtc, nowUtc) % 2 == 0;
    }
}
