using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Tells those who brought the player here.</summary>
public sealed class AppsFlyerAnalyticsAssistant(IAttribution attribution) : IAnalyticsAssistant
{
    public static IReadOnlyDictionary<string, string?> GetValues(CommonData common, EventData data) =>
        new Dictionary<string, string?>(data.ToTexts().Concat(common.ToTexts().Where(value => value is not { Key: "first_version", Value: null or "" })));

    public void Log(CommonData common, EventData data)
    {
        if (data.IsForAttribution)
            attribution.LogEvent(data.EventName, GetValues(common, data));
    }
}
