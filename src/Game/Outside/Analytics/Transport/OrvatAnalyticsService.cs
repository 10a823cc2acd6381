using Newtonsoft.Json;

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
        _forceQueue = MakeQueue(FORCE_FOLDER);
        _eventQueue = MakeQueue(FOLDER);
        Send(_end.Token).Forget();
    }

    public bool IsAnalyticsLogEnabled { get; set; } = true;

    public void LogEvent(object analyticsEvent, AnalyticsEventData analyticsEventData, bool force)
    {
        if (!IsAnalyticsLogEnabled)
            return;
        var line = OrvatAnalyticsApi.ToLine(analyticsEvent);
        if (_config.IsLogEvents)
            Log.Info(line);
        try
        {
            (force ? _forceQueue : _eventQueue).Enqueue(line);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"#Analytics# The disc takes no events: {exception.Message}");
        }
        if (force)
            _timeout = _config.ForceTimeout;
    }

    public void Dispose() => _end.Cancel();

    private static bool IsDataDelivered(int responseCode) => responseCode is (>= 200 and < 300) or 400;

    private LongPersistantQueue MakeQueue(string folder) =>
        new(Path.Combine(_config.AnalyticsCachePath, folder), _config.ChunkSize, _config.ChunkCapacity);

    private async ValueTask Send(CancellationToken cancellation)
    {
        List<string> batch = [], waiting = [];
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
                if (IsDataDelivered(responseCode))
                {
                    batch = [];
                    if (waiting.Count == 0)
                        Guarded.Run(RecalculateCount);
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

    private IEnumerable<string> ExtractCacheEvents()
    {
        while (_forceQueue.TryDequeue(out var line) || _eventQueue.TryDequeue(out line))
            yield return line;
    }

    private void RecalculateCount()
    {
        _forceQueue.RecalculateCount();
        _eventQueue.RecalculateCount();
    }

    private async ValueTask<int> SendBatch(List<string> batch, Guid guid, CancellationToken cancellation)
    {
        using var request = _api.CreateRequest(_api.BatchToJson(guid, batch));
        await request.TrySend(cancellation);
        var responseCode = request.Request.ResponseCode;
        if (responseCode == 400)
            Log.Warning($"#Analytics# The collector can't read batch {guid}, which is given up");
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
