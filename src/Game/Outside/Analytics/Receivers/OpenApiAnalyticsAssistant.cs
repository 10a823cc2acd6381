/*
 * Turns an event into one JSON record and hands it to the collector's service. StartDiary writes
 * its lines with the same GetRecord, so a change of the record's shape also changes what is kept
 * on disk.
 */
using Newtonsoft.Json.Linq;
using Orvat.Analytics;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Tells our own collector.</summary>
public sealed class OpenApiAnalyticsAssistant(IOrvatAnalyticsService service) : IAnalyticsAssistant
{
    public static JObject GetRecord(CommonData common, EventData data)
    {
        var record = new JObject { ["event"] = data.EventName, ["common_data"] = common.ToJson() };
        // An event with no members of its own gets no event_data, not an empty object.
        if (data.ToJson() is { Count: > 0 } own)
            record["event_data"] = own;
        return record;
    }

    public void Log(CommonData common, EventData data)
    {
        // An unknown word is logged, but doesn't hold the event back.
        foreach (var (member, word) in data.GetUnknownWords())
            Engine.Log.Exception(new InvalidCastException($"Enum value \"{word}\" cannot be cast to type \"{data.GetType().Name}.{member}\""));
        service.LogEvent(GetRecord(common, data), new AnalyticsEventData($"{common.EventGuid}", $"{common.Id}", data.EventName), data.IsForced);
    }
}
