using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Takes events for one service, in the form that it wants.</summary>
public interface IAnalyticsAssistant
{
    void Log(CommonData common, EventData data);
}
