using Orvat.Framework.Localization;

namespace Orvat.Framework.Gui;

/// <summary>Tells the time that is left by its two greatest units, as in "2d 5h".</summary>
public static class TimeLeftText
{
    public const string DaysKey = "days";
    public const string HoursKey = "hours";
    public const string MinutesKey = "minutes";
    public const string SecondsKey = "seconds";

    public static string FormatTimeLeft(this ILocalization localization, TimeSpan left, bool canShowSeconds = false)
    {
        // The last of the smaller unit counts as one more, or it would look as if time stood still.
        if (left.Days > 0)
            return Join(DaysKey, left.Days, HoursKey, left.Hours == 0 && left > TimeSpan.FromDays(left.Days) ? 1 : left.Hours);
        if (left.Hours == 0 && canShowSeconds)
            return Join(MinutesKey, left.Minutes, SecondsKey, left.Seconds);
        return Join(HoursKey, left.Hours, MinutesKey, left.Hours == 0 && left.Minutes == 0 && left > TimeSpan.Zero ? 1 : left.Minutes);

        string Join(string greaterKey, int greater, string smallerKey, int smaller) =>
            $"{string.Format(localization.GetText(greaterKey), greater)} {string.Format(localization.GetText(smallerKey), smaller)}";
    }

    /// <summary>The same, but the last hour runs down as on a clock.</summary>
    public static string FormatCountdown(this ILocalization localization, TimeSpan left) =>
        left.TotalHours < 1 ? $"{left.Minutes:D2}:{left.Seconds:D2}" : localization.FormatTimeLeft(left);
}
