using Orvat.Analytics;
using Orvat.Framework;
using Orvat.Framework.Platforms;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Sends the game's events to a collector on this computer, through all that they go through to a true one.</summary>
public sealed class CollectingHere : IDisposable
{
    private readonly AnalyticsAssistant _hub;
    private readonly LocalCollector _collector = new();
    private readonly OrvatAnalyticsService _service;
    private readonly OpenApiAnalyticsAssistant _receiver;

    public CollectingHere(AnalyticsAssistant hub, IDeviceId deviceId)
    {
        var config = new OrvatAnalyticsConfig
        {
            AnalyticsAddress = _collector.Url,
            AnalyticsKey = _collector.Key,
            Timeout = 1,
            CachePath = Path.Combine(OrvatDataPath.CacheDataPath, "analytics_here"),
        };
        _hub = hub;
        _service = new OrvatAnalyticsService(new OrvatAnalyticsApi(config, deviceId), config);
        _receiver = new OpenApiAnalyticsAssistant(_service);
        _hub.Receivers.Add(_receiver);
    }

    public int Count => _collector.Events.Count;

    public void Dispose()
    {
        _hub.Receivers.Remove(_receiver);
        _service.Dispose();
        _collector.Dispose();
    }
}
