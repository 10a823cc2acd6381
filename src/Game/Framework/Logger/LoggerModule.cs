namespace Orvat.Framework.Logger.Impl;

/// <summary>
/// Stands before the log's handler as long as it lives: drops noise, hands on the rest and tells others of it.
/// Lines come from any thread.
/// </summary>
public sealed class LoggerModule : ILoggerModule, ILogHandler, IDisposable
{
    private static readonly TimeSpan ExceptionThrottleDuration = TimeSpan.FromSeconds(1);

    private readonly ILogHandler _defaultLogHandler = Log.Handler;
    private readonly Dictionary<string, DateTime> _exceptionThrottleMap = new(8);

    public LoggerModule() => Log.Handler = this;

    public event Action<LogLevel, string>? OnLogReceived;

    public event Action<Exception>? OnExceptionReceived;

    public bool IsConsoleShowingDisabled { get; set; }

    public void Write(LogLevel level, string message, Exception? exception)
    {
        if (exception is null ? IsNoise(level, message) : IsRepeated(exception))
            return;
        _defaultLogHandler.Write(level, message, exception);
        try
        {
            // The text of an exception ends with what it happened to, which nothing here knows.
            OnLogReceived?.Invoke(level, exception is null ? message : $"{exception.Message}\t");
            if (exception is not null)
                OnExceptionReceived?.Invoke(exception);
        }
        catch (Exception failure)
        {
            _defaultLogHandler.Write(LogLevel.Exception, failure.Message, failure);
        }
    }

    public void Dispose() => Log.Handler = _defaultLogHandler;

    private static bool IsNoise(LogLevel level, string message) =>
        level == LogLevel.Warning && message.Contains("Postprocessing", StringComparison.Ordinal);

    /// <summary>Whether the same was let through less than a second ago. A steady stream of it gets through once a second.</summary>
    private bool IsRepeated(Exception exception)
    {
        var key = $"{exception.GetType().FullName}:{exception.Message}";
        var now = Device.UtcNow;
        lock (_exceptionThrottleMap)
        {
            // A clock that was set back must not silence anything for longer.
            foreach (var (known, passed) in _exceptionThrottleMap)
                if ((now - passed).Duration() >= ExceptionThrottleDuration)
                    _exceptionThrottleMap.Remove(known);
            return !_exceptionThrottleMap.TryAdd(key, now);
        }
    }
}
