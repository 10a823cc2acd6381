using Orvat.Analytics;
using Orvat.Framework.Platforms;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Brings events to the collector as long as the player allows it.</summary>
public sealed class CollectorLink : IOrvatAnalyticsService, IDisposable
{
    private readonly Statistics _statistics;
    private readonly IDeviceId _deviceId;
    private OrvatAnalyticsService? _service;

    public CollectorLink(Statistics statistics, IDeviceId deviceId)
    {
        (_statistics, _deviceId) = (statistics, deviceId);
        _statistics.AnswerChanged += Follow;
        Follow();
    }

    public bool IsAnalyticsLogEnabled { get; set; } = true;

    public void LogEvent(object analyticsEvent, AnalyticsEventData analyticsEventData, bool force)
    {
        if (IsAnalyticsLogEnabled)
            _service?.LogEvent(analyticsEvent, analyticsEventData, force);
    }

    public void Dispose()
    {
        _statistics.AnswerChanged -= Follow;
        _service?.Dispose();
    }

    private void Follow()
    {
        _service?.Dispose();
        _service = _statistics.IsAllowed ? new OrvatAnalyticsService(new OrvatAnalyticsApi(_statistics.Collector!, _deviceId), _statistics.Collector!) : null;
    }
}
