/*
 * Passes events to a transport that exists only while the player's answer allows it. Follow runs
 * at construction and at each change of the answer, and makes or drops the transport. MakeService
 * chooses between the two kinds, and also serves callers that bring a configuration of their own.
 */
using Orvat.Analytics;
using Orvat.Analytics.Tech;
using Orvat.Framework.Platforms;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Brings events to the collector as long as the player allows it.</summary>
public sealed class CollectorLink : IOrvatAnalyticsService, IDisposable
{
    private readonly Statistics _statistics;
    private readonly IDeviceId _deviceId;
    private readonly ITechAnalytics _techAnalytics;
    /// <summary>
    /// Null while it isn't allowed; LogEvent then drops the event and doesn't keep it for later.
    /// </summary>
    private IOrvatAnalyticsService? _service;

    public CollectorLink(Statistics statistics, IDeviceId deviceId, ITechAnalytics techAnalytics)
    {
        (_statistics, _deviceId, _techAnalytics) = (statistics, deviceId, techAnalytics);
        _statistics.AnswerChanged += Follow;
        Follow();
    }

    public bool IsAnalyticsLogEnabled { get; set; } = true;

    /// <summary>Makes the transport that the configuration wants. What still waits for the other one goes along.</summary>
    public static IOrvatAnalyticsService MakeService(OrvatAnalyticsConfig config, IDeviceId deviceId, ITechAnalytics techAnalytics)
    {
        var api = new OrvatAnalyticsApi(config, deviceId);
        if (config.IsMultithreading == true)
        {
            var service = new OrvatAnalyticsHttpService(api, config, techAnalytics);
            // The new transport is made first, because its Store takes the lines that the other
            // one left.
            Guarded.Run(() => OrvatAnalyticsService.HandOver(config, service.Store));
            return service;
        }
        var usual = new OrvatAnalyticsService(api, config);
        Guarded.Run(() => OrvatAnalyticsHttpService.HandOver(config, line => usual.Store(line)));
        return usual;
    }

    public void LogEvent(object analyticsEvent, AnalyticsEventData analyticsEventData, bool force)
    {
        if (IsAnalyticsLogEnabled)
            _service?.LogEvent(analyticsEvent, analyticsEventData, force);
    }

    public void Dispose()
    {
        // Unsubscribing comes first, or a later change of the answer would make a new transport
        // that nobody disposes.
        _statistics.AnswerChanged -= Follow;
        (_service as IDisposable)?.Dispose();
    }

    private void Follow()
    {
        (_service as IDisposable)?.Dispose();
        // The old transport is disposed before this, even if the answer is the same. Where
        // IsAllowed is true, Collector must be set.
        _service = _statistics.IsAllowed ? MakeService(_statistics.Collector!, _deviceId, _techAnalytics) : null;
    }
}
