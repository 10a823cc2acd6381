using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Tells Firebase, which gets some of each event's members. What happened during the start is <see cref="FirebasePreloaderAnalyticsAssistant"/>'s.</summary>
public sealed class FirebaseAnalyticsAssistant(IFirebase firebase) : IAnalyticsAssistant
{
    public static IReadOnlyList<KeyValuePair<string, object>> GetParameters(CommonData common, EventData data) =>
    [
        new("event_guid", $"{common.EventGuid}"),
        new("total_hard", (long)common.TotalHard),
        new("lives", common.Lives),
        new("user_payments", (double)common.UserPayments),
        .. data.ToFirebase(),
    ];

    public void Log(CommonData common, EventData data)
    {
        if (!common.IsStart && data.FirebaseName is { } name)
            firebase.LogEvent(name, GetParameters(common, data));
    }
}
