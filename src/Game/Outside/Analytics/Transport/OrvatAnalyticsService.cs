namespace Orvat.Analytics;

/// <summary>Keeps events on the disc until the collector has them, and sends them in batches, the urgent ones first.</summary>
public sealed class OrvatAnalyticsService : IOrvatAnalyticsService, IDisposable
{
    private const string FORCE_FOLDER = "force_events";
    private const string FOLDER = "events";

    /// <summary>After a night without the collector, the morning's events need not wait for hours.</summary>
    private const float LongestCooldown = 600;

    private readonly OrvatAnalyticsApi _api;
    private readonly IOrvatAnalyticsConfig _config;
    private readonly LongPersistantQueue _forceQueue;
    private readonly LongPersistantQueue _eventQueue;
    private readonly CancellationTokenSource _end = new();
    private float _timeout;
    private float _cooldown;

    public OrvatAnalyticsService(OrvatAnalyticsApi api, IOrvatAnalyticsConfig config)
    {
        (_api, _config, _cooldown) = (api, config, config.Cooldown);
        _forceQueue = MakeQueue(config, FORCE_FOLDER);
        _eventQueue = MakeQueue(config, FOLDER);
        Send(_end.Token).Forget();
    }

    public bool IsAnalyticsLogEnabled { get; set; } = true;

    public void LogEvent(object analyticsEvent, AnalyticsEventData analyticsEventData, bool force)
    {
        if (!IsAnalyticsLogEnabled)
            return;
        var line = OrvatAnalyticsApi.ToLine(analyticsEvent);
        if (_config.IsLogEvents)
            Log.Info(AnalyticsEventLogFormatter.FormatForLog(line));
        Store(line, force);
        if (force)
            _timeout = _config.ForceTimeout;
    }

    public void Dispose() => _end.Cancel();

    /// <summary>Gives what waits here to another transport, as long as that takes it.</summary>
    internal static void HandOver(IOrvatAnalyticsConfig config, Func<string, bool> take)
    {
        foreach (var folder in (string[])[FORCE_FOLDER, FOLDER])
        {
            var queue = MakeQueue(config, folder);
            while (queue.TryDequeue(out var waiting) && take(waiting.Line))
                queue.RecalculateCount([waiting]);
        }
    }

    /// <summary>Keeps an event as it was written for the collector.</summary>
    internal bool Store(string line, bool force = false)
    {
        try
        {
            (force ? _forceQueue : _eventQueue).Enqueue(line);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"#Analytics# The disc takes no events: {exception.Message}");
            return false;
        }
    }

    private static LongPersistantQueue MakeQueue(IOrvatAnalyticsConfig config, string folder) =>
        new(Path.Combine(config.AnalyticsCachePath, folder), config.ChunkSize, config.ChunkCapacity);

    private async ValueTask Send(CancellationToken cancellation)
    {
        List<WaitingEvent> batch = [], waiting = [];
        var guid = Guid.Empty;
        // What is left from the last run can wait until this one has started.
        await Wait.While(() => Device.IsInHurry, cancellation);
        while (true)
        {
            _timeout = _config.Timeout;
            if (batch.Count == 0)
            {
                batch = waiting.Count > 0 ? waiting : [.. ExtractCacheEvents().Take(_config.BatchCapacity)];
                (waiting, guid) = ([], Guid.NewGuid());
            }
            if (batch.Count > 0)
            {
                var responseCode = await SendBatch(batch, guid, cancellation);
                if (OrvatAnalyticsApi.IsDataDelivered(responseCode))
                {
                    // At once: what the next batch waits for may be the end of the program.
                    Guarded.Run(() => RecalculateCount(batch));
                    batch = [];
                }
                else if (responseCode == 0 && _config.IsSendFromStack && batch.Count > 1)
                {
                    // Perhaps a smaller one gets through.
                    waiting.InsertRange(0, batch[(batch.Count / 2)..]);
                    (batch, guid) = (batch[..(batch.Count / 2)], Guid.NewGuid());
                }
                await CoolDown(responseCode, cancellation);
            }
            await Pause(cancellation);
        }
    }

    private IEnumerable<WaitingEvent> ExtractCacheEvents()
    {
        while (_forceQueue.TryDequeue(out var taken) || _eventQueue.TryDequeue(out taken))
            yield return taken;
    }

    private void RecalculateCount(List<WaitingEvent> arrived)
    {
        _forceQueue.RecalculateCount(arrived);
        _eventQueue.RecalculateCount(arrived);
    }

    private async ValueTask<int> SendBatch(List<WaitingEvent> batch, Guid guid, CancellationToken cancellation)
    {
        using var request = _api.CreateRequest(_api.BatchToJson(guid, batch.Select(taken => taken.Line)));
        await request.TrySend(cancellation);
        var responseCode = request.Request.ResponseCode;
        if (responseCode == OrvatAnalyticsApi.BadRequest)
            Log.Warning(OrvatAnalyticsApi.DescribeBadRequest(guid));
        return responseCode;
    }

    private async ValueTask CoolDown(int responseCode, CancellationToken cancellation)
    {
        if (responseCode >= 500)
        {
            await Wait.Seconds(_cooldown, GameTime.Unscaled, cancellation);
            _cooldown = Math.Min(_cooldown * 2, LongestCooldown);
        }
        else
        {
            _cooldown = _config.Cooldown;
        }
    }

    /// <summary>An urgent event may end it sooner.</summary>
    private ValueTask Pause(CancellationToken cancellation)
    {
        var begin = GameTime.Unscaled.Now;
        return Wait.Until(() => GameTime.Unscaled.Now - begin >= _timeout, cancellation);
    }
}
