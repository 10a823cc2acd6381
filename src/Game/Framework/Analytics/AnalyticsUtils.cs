/*
 * Turns values into the fixed texts and numbers that analytics expect, and reads some of them
 * back. Everything here is static and without changing state. The extensions at the end join
 * collections and frame rates, and the texts for taps and request attempts are built with help
 * from both classes.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Orvat.Framework.Analytics;

/// <summary>The short texts that reports of years depend on.</summary>
public static class AnalyticsUtils
{
    /// <summary>All zeros for a text that names nobody.</summary>
    public static Guid ToGuid(string? text) => Guid.TryParse(text, out var id) ? id : Guid.Empty;

    /// <summary>
    /// K writes "Z" for UTC, an offset for local time and nothing for a time without a zone, which
    /// is why DateTimeToString settles the kind first.
    /// </summary>
    private const string NEW_DATE_PATTERN = "yyyy-MM-ddTHH:mm:ssK";
    private const string OLD_DATE_PATTERN = "yyyy-M-d HH:mm:ss";

    /// <summary>Writes the times of records.</summary>
    public static JsonConverter DateConverter { get; } = new IsoDateTimeConverter { DateTimeFormat = NEW_DATE_PATTERN, Culture = CultureInfo.InvariantCulture };

    /// <summary>A time that belongs to no zone counts as the player's own.</summary>
    public static string DateTimeToString(DateTime time) =>
        (time.Kind == DateTimeKind.Unspecified ? DateTime.SpecifyKind(time, DateTimeKind.Local) : time).ToString(NEW_DATE_PATTERN, CultureInfo.InvariantCulture);

    /// <summary>
    /// Only the newer pattern has a "T", so that letter picks the pattern. A text with a zone comes
    /// out as local time; one without stays unspecified.
    /// </summary>
    public static bool TryParseDateTime(string text, out DateTime time) =>
        DateTime.TryParseExact(text, text.Contains('T') ? NEW_DATE_PATTERN : OLD_DATE_PATTERN, CultureInfo.InvariantCulture, DateTimeStyles.None, out time);

    /// <summary>Such as "x12_y80_t3:x50_y5_s1".</summary>
    public static string TapInfoToString(IReadOnlyList<TapData> taps) =>
        string.Join(':', taps.Select(tap => $"x{tap.X}_y{tap.Y}_{(tap.Type == GestureType.Tap ? 't' : 's')}{tap.Count}"));

    /// <summary>
    /// Every other value, such as no connection, becomes "n/a".
    /// </summary>
    public static string GetInternetType(NetworkReachability reachability) => reachability switch
    {
        NetworkReachability.Local => "wifi",
        NetworkReachability.Carrier => "cellular",
        _ => "n/a",
    };

    /// <summary>Such as "example.org&amp;200".</summary>
    public static string GetResponseString(RequestAttempt attempt) => attempt.RequestHistory.ToAnalyticsValue();

    public static string GetAttemptErrorType(AttemptErrorType attemptErrorType) => attemptErrorType switch
    {
        AttemptErrorType.None => "none",
        AttemptErrorType.ServerException => "server",
        AttemptErrorType.NetworkException => "network",
        AttemptErrorType.UnknownException => "unknown",
        _ => "",
    };

    /// <summary>
    /// Keys are quoted and values are written as they are: a = 1 and b = 2 give "{'a': 1, 'b': 2}",
    /// and no entries give "{}".
    /// </summary>
    public static string GetAnalyticsDictionaryString(IEnumerable<KeyValuePair<string, string>> dictionary) =>
        $"{{{string.Join(", ", dictionary.Select(entry => $"'{entry.Key}': {entry.Value}"))}}}";

    /// <summary>With the digits that the number was written with. One that is too large counts as 0.</summary>
    public static decimal FloatToDecimal(float number)
    {
        // The cast rounds to about seven significant digits, so 0.1f becomes 0.1. It throws for
        // NaN and the infinities too, so these also end as 0 with an error in the log.
        try
        {
            return (decimal)number;
        }
        catch (OverflowException exception)
        {
            Log.Error($"Overflow error during conversion: {exception.Message} for {number}");
            return 0;
        }
    }
}

public static class SignalExtensions
{
    public static string ToAnalyticsValue<T>(this IEnumerable<T> collection) => string.Join(':', collection);

    /// <summary>
    /// Chosen over the general overload for pairs, which would otherwise be written in their own
    /// "[key, value]" form.
    /// </summary>
    public static string ToAnalyticsValue<TKey, TValue>(this IEnumerable<KeyValuePair<TKey, TValue>> keyValueCollection) =>
        string.Join(':', keyValueCollection.Select(entry => $"{entry.Key}&{entry.Value}"));

    /// <summary>
    /// Leaves out the fastest rate: 20, 30, 45, 60 and 90 give "20_30_45_60".
    /// </summary>
    public static string ToAnalyticsValue(this FpsData fpsData) => $"{fpsData.Fps01}_{fpsData.Fps1}_{fpsData.Fps10}_{fpsData.Fps50}";

    /// <summary>Where a window was touched.</summary>
    public static string GetTaps(this WindowVisit visit) => AnalyticsUtils.TapInfoToString(visit.TapInfo);
}
