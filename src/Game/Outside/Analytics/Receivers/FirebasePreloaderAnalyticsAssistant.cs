/*
 * Sends Firebase the events whose common data is marked as the start's and which have a Firebase
 * name. FirebaseAnalyticsAssistant tests the same mark the other way round, so an event given to
 * both is sent by one of them at most.
 */
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Tells Firebase what happened during the start, which it knows by rows of their own.</summary>
public sealed class FirebasePreloaderAnalyticsAssistant(IFirebase firebase) : IAnalyticsAssistant
{
    public static IReadOnlyList<KeyValuePair<string, object>> GetParameters(CommonData common, EventData data) =>
        [.. CommonParameters(common), .. data.ToFirebase(isStart: true)];

    public void Log(CommonData common, EventData data)
    {
        if (common.IsStart && data.FirebaseName is { } name)
            firebase.LogEvent(name, GetParameters(common, data));
    }

    /// <summary>
    /// The casts keep each number to the long or double that IFirebase takes.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, object>> CommonParameters(CommonData common) =>
    [
        new("event_guid", $"{common.EventGuid}"),
        new("event_time", AnalyticsUtils.DateTimeToString(common.EventTime)),
        new("total_hard", (long)common.TotalHard),
        new("lives", common.Lives),
        new("user_payments", (double)common.UserPayments),
        new("feature_tags", common.FeatureTags),
    ];
}
