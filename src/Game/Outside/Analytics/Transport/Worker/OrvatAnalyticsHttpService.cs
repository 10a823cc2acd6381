using Orvat.Analytics.Tech;

namespace Orvat.Analytics;

/// <summary>
/// Does the same as <see cref="OrvatAnalyticsService"/> on a thread of its own: the frame only appends each event to a file.
/// </summary>
public sealed class OrvatAnalyticsHttpService : IOrvatAnalyticsService, IDisposable
{
    public const string FOLDER = "multithreading_events";
    private const int ShortestPause = 50;

    private readonly OrvatAnalyticsApi _api;
    private readonly IOrvatAnalyticsConfig _config;
    private readonly ITechAnalytics _techAnalytics;
    private readonly string _directoryPath;
    private readonly int _timeout;
    private readonly int _chunkSize;
    private readonly CancellationTokenSource _cancellationTokenSource = new();

    /// <summary>Guards the writer.</summary>
    private readonly Lock _locker = new();

    /// <summary>Only for the thread that sends.</summary>
    private readonly EventReader _eventReader;

    private EventWriter _eventWriter;
    private long _position;
    private volatile bool _isFocus = true;
    private volatile bool _hasNews;
    private bool _isSenderStarted;

    public OrvatAnalyticsHttpService(OrvatAnalyticsApi api, IOrvatAnalyticsConfig config, ITechAnalytics techAnalytics)
    {
        (_api, _config, _techAnalytics) = (api, config, techAnalytics);
        _timeout = Math.Max((int)(config.Timeout * 1000), ShortestPause);
        _chunkSize = config.ChunkSize * 1000;
        _directoryPath = Path.Combine(config.AnalyticsCachePath, FOLDER);
        _eventReader = new EventReader(_directoryPath);
        _eventWriter = new EventWriter(_directoryPath, isPersistentStream: true);
        _eventReader.SetHotFile(Path.GetFileName(_eventWriter.CurrentFilePath));
        ApplicationEvents.FocusChanged += ApplicationFocusChangeHandler;
        // What an earlier run has left.
        StartSender();
    }

    public bool IsAnalyticsLogEnabled { get; set; } = true;

    /// <summary>Here no event is sent before the others.</summary>
    public void LogEvent(object analyticsEvent, AnalyticsEventData analyticsEventData, bool force)
    {
        if (!IsAnalyticsLogEnabled)
            return;
        var line = OrvatAnalyticsApi.ToLine(analyticsEvent);
        if (_config.IsLogEvents)
            Log.Info(AnalyticsEventLogFormatter.FormatForLog(line));
        Store(line);
        StartSender();
    }

    public void Dispose()
    {
        ApplicationEvents.FocusChanged -= ApplicationFocusChangeHandler;
        lock (_locker)
            _eventWriter.IsPersistentStream = false;
        _cancellationTokenSource.Cancel();
    }

    /// <inheritdoc cref="OrvatAnalyticsService.HandOver"/>
    internal static void HandOver(IOrvatAnalyticsConfig config, Func<string, bool> take)
    {
        var folder = Path.Combine(config.AnalyticsCachePath, FOLDER);
        if (!Directory.Exists(folder))
            return;
        var reader = new EventReader(folder);
        while (reader.ExtractEvents(config.BatchCapacity).ToList() is { Count: > 0 } lines)
        {
            if (!lines.TrueForAll(line => take(line)))
                return;
            reader.TransactionComplete(isSuccess: true);
        }
        reader.TransactionComplete(isSuccess: true);
        if (Directory.GetFiles(folder, $"*{EventReader.FileEnding}").Length == 0)
            Directory.Delete(folder, recursive: true);
    }

    /// <summary>Keeps an event as it was written for the collector.</summary>
    internal bool Store(string line)
    {
        try
        {
            lock (_locker)
                Interlocked.Exchange(ref _position, _eventWriter.WriteEvent(line));
            return _hasNews = true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"#Analytics# The disc takes no events: {exception.Message}");
            return false;
        }
    }

    private void ApplicationFocusChangeHandler(bool value)
    {
        _isFocus = value;
        lock (_locker)
            _eventWriter.IsPersistentStream = value;
        if (value)
            StartSender();
    }

    private void StartSender()
    {
        if (!_isSenderStarted)
            SendingFromOtherTreed(_cancellationTokenSource.Token).Forget();
    }

    private async ValueTask SendingFromOtherTreed(CancellationToken cancellation)
    {
        _isSenderStarted = true;
        await Wait.Frames(2, cancellation);
        // What is left from the last run can wait until this one has started.
        await Wait.While(() => Device.IsInHurry, cancellation);
        using var debugLogger = new DebugLogger(_techAnalytics);
        // An event may come while the thread decides to end.
        do
        {
            try
            {
                await Task.Run(() => SendBatches(debugLogger, cancellation), CancellationToken.None);
            }
            catch (Exception exception)
            {
                Log.Info("#OrvatAnalyticsHttpService# SendingFromOtherTreed");
                Log.Exception(exception);
                _hasNews = true;
                await Wait.Seconds(_timeout / 1000f, GameTime.Unscaled, cancellation);
            }
        }
        while (_hasNews && !cancellation.IsCancellationRequested);
        _isSenderStarted = false;
    }

    /// <summary>Until nothing waits and the player is elsewhere.</summary>
    private void SendBatches(DebugLogger debugLogger, CancellationToken cancellation)
    {
        var sender = new EventSender(_api, debugLogger, _config.Cooldown);
        var batchCapacity = _config.BatchCapacity;
        // An error may have left one open.
        _eventReader.TransactionComplete(isSuccess: false);
        while (!cancellation.IsCancellationRequested)
        {
            _hasNews = false;
            LookAtHotFile();
            if (CreateBatch(batchCapacity) is { } batch)
            {
                var isDelivered = sender.Send(batch, cancellation);
                // Whoever said no meanwhile has had the folder deleted.
                if (!Directory.Exists(_directoryPath))
                    return;
                _eventReader.TransactionComplete(isDelivered);
                batchCapacity = UpdateBatchCapacity(batchCapacity, isDelivered);
            }
            else if (!_isFocus)
            {
                return;
            }
            cancellation.WaitHandle.WaitOne(_timeout);
        }
    }

    private void LookAtHotFile()
    {
        var position = Interlocked.Read(ref _position);
        if (position > _chunkSize)
            CreateNewEventWriter();
        else
            _eventReader.SetHotFileLength(position);
    }

    private void CreateNewEventWriter()
    {
        lock (_locker)
        {
            _eventWriter.ClosePersistentStream();
            _eventWriter = new EventWriter(_directoryPath, _eventWriter.IsPersistentStream);
            Interlocked.Exchange(ref _position, 0);
        }
        _eventReader.SetHotFile(Path.GetFileName(_eventWriter.CurrentFilePath));
    }

    private EventBatch? CreateBatch(int batchCapacity)
    {
        var lines = _eventReader.ExtractEvents(batchCapacity).ToList();
        if (lines.Count > 0)
        {
            var guid = Guid.NewGuid();
            return new EventBatch(guid, _api.BatchToJson(guid, lines));
        }
        _eventReader.TransactionComplete(isSuccess: true);
        return null;
    }

    private int UpdateBatchCapacity(int batchCapacity, bool isDelivered) =>
        isDelivered ? batchCapacity < _config.BatchCapacity ? batchCapacity * 2 : batchCapacity
        : _config.IsSendFromStack ? Math.Max(batchCapacity / 2, 1)
        : batchCapacity;
}
