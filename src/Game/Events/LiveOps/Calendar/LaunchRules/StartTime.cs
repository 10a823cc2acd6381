/*
 * Reads a time of day from text and converts between UTC ticks and the clock on which that time is
 * meant. Launch rules take the current time through ToClock, do their calendar arithmetic on that
 * clock, and come back through ToUtcTicks. For the UTC kind both conversions add nothing; for the
 * local kind they ask the device's time zone for its offset.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

/// <summary>A time of day in the calendar, as in "9:30 LOCAL" or "21:00 UTC".</summary>
public readonly partial record struct StartTime(int Hours, int Minutes, DateTimeKind DateTimeKind)
{
    public const string LOCAL_TIME_KIND_STRING = "LOCAL";
    public const string UTC_TIME_KIND_STRING = "UTC";

    private static readonly StartTime Midnight = new(0, 0, DateTimeKind.Local);

    public TimeSpan TimeOfDay => new(Hours, Minutes, 0);

    /// <summary>What makes no sense is midnight.</summary>
    public static StartTime Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return Midnight;
        var match = Pattern().Match(text);
        // A failed match or a missing group leaves an empty span, which does not parse, so "9:"
        // and ":30" become midnight whole, as "24:00" does for exceeding 23.
        if (!TryGetNumber(match.Groups["hours"], 23, out var hours) || !TryGetNumber(match.Groups["minutes"], 59, out var minutes))
        {
            LogProblem($"Unable to create StartTime struct because string \"{text}\" has wrong format");
            return Midnight;
        }
        var kind = match.Groups["timeKind"].Value.ToUpperInvariant();
        // An unknown or missing kind is reported, but the hours and minutes that were read are
        // kept.
        if (kind is not (LOCAL_TIME_KIND_STRING or UTC_TIME_KIND_STRING))
            LogProblem($"Unable to get timeKind for StartTime from string \"{text}\". TimeKind is local by default");
        return new StartTime(hours, minutes, kind == UTC_TIME_KIND_STRING ? DateTimeKind.Utc : DateTimeKind.Local);
    }

    /// <summary>What clocks show where this time is meant.</summary>
    public DateTime ToClock(long utcTicks) => new(AtLeastZero(utcTicks + (DateTimeKind == DateTimeKind.Utc ? 0 : OffsetAt(utcTicks))));

    /// <summary>A time that clocks leave out in spring counts as if they were not moved yet.</summary>
    public long ToUtcTicks(DateTime clock) =>
        AtLeastZero(clock.Ticks - (DateTimeKind == DateTimeKind.Utc ? 0 : Device.Clock.LocalTimeZone.GetUtcOffset(clock).Ticks));

    private static long OffsetAt(long utcTicks) =>
        Device.Clock.LocalTimeZone.GetUtcOffset(new DateTime(AtLeastZero(utcTicks), DateTimeKind.Utc)).Ticks;

    /// <summary>
    /// DateTime throws for ticks outside this range, and adding an offset can leave it: 0 ticks at
    /// five hours behind UTC would be negative and become 0.
    /// </summary>
    private static long AtLeastZero(long ticks) => Math.Clamp(ticks, 0, DateTime.MaxValue.Ticks);

    private static bool TryGetNumber(Group digits, int greatest, out int number) =>
        int.TryParse(digits.ValueSpan, CultureInfo.InvariantCulture, out number) && number <= greatest;

    private static void LogProblem(string problem) => Log.Exception(new FormatException($"#StartTime# {problem}"));

    [GeneratedRegex(@"(?<hours>\d{1,2})?:(?<minutes>\d{2})?(?:\s+(?<timeKind>[A-Za-z]+))?")]
    private static partial Regex Pattern();
}
