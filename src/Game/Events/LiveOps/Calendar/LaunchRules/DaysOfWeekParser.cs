namespace Orvat.DeveVudodad.LiveOps.Impl.LaunchRules;

/// <summary>Reads days of the week: "every", or their first two letters with commas between them.</summary>
public static class DaysOfWeekParser
{
    public const string EVERY_DAY_STRING = "every";
    public const DayOfWeek DEFAULT_DAY_OF_WEEK = DayOfWeek.Monday;

    public static IReadOnlySet<DayOfWeek> AllDaysOfWeek { get; } = Enum.GetValues<DayOfWeek>().ToHashSet();

    public static IReadOnlySet<DayOfWeek> GetDaysOfWeek(string text)
    {
        if (text == EVERY_DAY_STRING)
            return AllDaysOfWeek;
        var days = new HashSet<DayOfWeek>();
        foreach (var name in text.Split(','))
        {
            if (TryGetDayOfWeek(name, out var day))
                days.Add(day);
        }
        return days.Count > 0 ? days : new HashSet<DayOfWeek> { DEFAULT_DAY_OF_WEEK };
    }

    public static DayOfWeek GetDayOfWeek(string text) => TryGetDayOfWeek(text, out var day) ? day : DEFAULT_DAY_OF_WEEK;

    public static bool TryGetDayOfWeek(string text, out DayOfWeek day)
    {
        var name = text.Trim().ToLowerInvariant();
        foreach (var candidate in AllDaysOfWeek)
        {
            day = candidate;
            if (name == candidate.ToString()[..2].ToLowerInvariant())
                return true;
        }
        day = DEFAULT_DAY_OF_WEEK;
        Log.Exception(new FormatException($"Bad DayOfWeek format: {text}!"));
        return false;
    }
}
