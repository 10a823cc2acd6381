using System.Collections.Concurrent;
using Orvat.Analytics.Tech;
using R3;

namespace Orvat.Analytics;

/// <summary>Brings what another thread has to say to the main one, an event and an exception a frame.</summary>
internal sealed class DebugLogger : IDisposable
{
    private readonly ITechAnalytics _techAnalytics;
    private readonly ConcurrentQueue<TechEvent> _techEvents = [];
    private readonly ConcurrentQueue<Exception> _exceptions = [];
    private readonly IDisposable _updateSubscription;

    public DebugLogger(ITechAnalytics techAnalytics)
    {
        _techAnalytics = techAnalytics;
        _updateSubscription = Observable.EveryUpdate().Subscribe(_ => Tell());
    }

    public void LogEvent(string eventName, int batchSize, string? responseCode = null) => LogEvent(new TechEvent
    {
        Name = eventName,
        LongParameters = [new(_techAnalytics.ParameterValue, batchSize), new("batch_size", batchSize)],
        StringParameters = responseCode is null ? null : [new("response_code", responseCode)],
    });

    public void LogEvent(TechEvent techEvent) => _techEvents.Enqueue(techEvent);

    public void LogException(Exception exception) => _exceptions.Enqueue(exception);

    public void Dispose() => _updateSubscription.Dispose();

    private void Tell()
    {
        if (_techEvents.TryDequeue(out var techEvent))
            _techAnalytics.LogEvent(techEvent);
        if (_exceptions.TryDequeue(out var exception))
            Log.Exception(exception);
    }
}
