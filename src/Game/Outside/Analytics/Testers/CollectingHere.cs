/*
 * Runs a collector on this computer and hooks a real transport to it, as a further receiver of the
 * hub's events. It collects from its construction until Dispose, which undoes the steps in an
 * order that matters.
 */
using Orvat.Analytics;
using Orvat.Analytics.Tech;
using Orvat.Framework;
using Orvat.Framework.Platforms;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Sends the game's events to a collector on this computer, through all that they go through to a true one.</summary>
public sealed class CollectingHere : IDisposable
{
    private readonly AnalyticsAssistant _hub;
    private readonly LocalCollector _collector = new();
    private readonly IOrvatAnalyticsService _service;
    private readonly OpenApiAnalyticsAssistant _receiver;

    /// <param name="isMultithreading">Which of the two transports brings them.</param>
    public CollectingHere(AnalyticsAssistant hub, IDeviceId deviceId, ITechAnalytics techAnalytics, bool isMultithreading)
    {
        // The folder is apart from the usual one, so events collected here don't mix with those
        // that wait for the true collector. One second between batches replaces the fallback of
        // 30.
        var config = new OrvatAnalyticsConfig
        {
            AnalyticsAddress = _collector.Url,
            AnalyticsKey = _collector.Key,
            Timeout = 1,
            IsMultithreading = isMultithreading,
            CachePath = Path.Combine(OrvatDataPath.CacheDataPath, "analytics_here"),
        };
        (_hub, IsMultithreading) = (hub, isMultithreading);
        _service = CollectorLink.MakeService(config, deviceId, techAnalytics);
        _receiver = new OpenApiAnalyticsAssistant(_service);
        _hub.Receivers.Add(_receiver);
    }

    public bool IsMultithreading { get; }

    public int Count => _collector.Events.Count;

    public void Dispose()
    {
        // The receiver leaves first, so that the hub hands nothing to a disposed transport. The
        // collector closes last, since the transport sends to it.
        _hub.Receivers.Remove(_receiver);
        (_service as IDisposable)?.Dispose();
        _collector.Dispose();
    }
}
