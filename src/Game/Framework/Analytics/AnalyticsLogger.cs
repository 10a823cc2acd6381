/*
 * Passes error lines from the logger to the platform's analytics through a bounded queue. Write
 * runs on the thread that logs, and starts a background worker if none is running; the worker
 * takes, sends and pauses until the queue is empty. The queue and the flag for a running worker
 * are shared between threads and touched only under the queue's lock.
 */
using Orvat.Framework.Logger;

namespace Orvat.Framework.Analytics.Impl;

/// <summary>
/// Sends every error line of the log to the platform's analytics, one at a time and beside the game.
/// What is logged while they are off waits for the first error after they are on.
/// </summary>
public sealed class AnalyticsLogger : IDisposable
{
    private const string ERROR_EVENT_NAME = "Error";
    private const string MESSAGE_KEY = "message";
    private const int MostWaiting = 100;
    private const int PauseMilliseconds = 10;

    private readonly ILoggerModule _loggerModule;
    private readonly IPlatformAnalytics _analytics;
    private readonly Queue<string> _messageQueue = [];
    /// <summary>
    /// Reused for every message, which works because only one worker runs at a time.
    /// </summary>
    private readonly Dictionary<string, object?> _eventData = new() { [MESSAGE_KEY] = null };
    private bool _isProcessingQueue;

    public AnalyticsLogger(ILoggerModule loggerModule, IPlatformAnalytics analytics)
    {
        _loggerModule = loggerModule;
        _analytics = analytics;
        _loggerModule.OnLogReceived += Write;
    }

    public void Dispose() => _loggerModule.OnLogReceived -= Write;

    private void Write(LogLevel logType, string message)
    {
        if (logType != LogLevel.Error || string.IsNullOrEmpty(message))
            return;
        lock (_messageQueue)
        {
            // A full queue drops its oldest message, so the latest 100 are kept.
            if (_messageQueue.Count == MostWaiting)
                _messageQueue.Dequeue();
            _messageQueue.Enqueue(message);
            if (_isProcessingQueue || !_analytics.IsEnabled)
                return;
            // Set under the lock, before the worker starts, so that two errors logged at once
            // can't start two workers.
            _isProcessingQueue = true;
        }
#pragma warning disable RS0030 // Neither the frame nor whoever logs may wait for the network.
        Task.Run(WriteAsync);
    }

    private async Task WriteAsync()
    {
        while (TakeNext() is { } message)
        {
            Send(message);
            await Task.Delay(PauseMilliseconds);
        }
    }
#pragma warning restore RS0030

    private string? TakeNext()
    {
        lock (_messageQueue)
        {
            // Taking a message and clearing the flag are one step under the lock. Otherwise an
            // error queued between them would find the flag still set, start no worker and be left
            // waiting.
            _isProcessingQueue = _messageQueue.TryDequeue(out var message);
            return message;
        }
    }

    /// <summary>Failures are warnings, which never come back here.</summary>
    private void Send(string message)
    {
        // An exception that got out would end the worker with its flag still set, and no later
        // error would start another.
        try
        {
            _eventData[MESSAGE_KEY] = message;
            var result = _analytics.SendEvent(ERROR_EVENT_NAME, _eventData);
            if (result != PlatformAnalyticsResult.Ok)
                Log.Warning($"Failed to send analytics event ({result}): {message}");
        }
        catch (Exception exception)
        {
            Log.Warning($"Exception in AnalyticsLogger while sending event: {exception.Message}");
        }
    }
}
