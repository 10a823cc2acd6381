using System.Collections.Concurrent;

namespace Orvat.Framework.Logger.Impl;

/// <summary>Writes the log lines to the day's file on a thread of its own, so that nobody waits for the disk.</summary>
public sealed class FileLoggerThread : IDisposable
{
    private const int MostPending = 10000;

    private static readonly TimeSpan RetryDelay = TimeSpan.FromSeconds(1);

    private readonly ILoggerModule _loggerModule;
    private readonly LogFiles _files;
    private readonly BlockingCollection<LogItem> _logQueue = new(MostPending);
    private readonly ManualResetEventSlim _isDisposed = new();
    private readonly Task _task;

    public FileLoggerThread(ILoggerModule loggerModule, [Inject(Optional = true)] FileLoggerOptions? options = null)
    {
        _loggerModule = loggerModule;
        _files = new LogFiles(options ?? new FileLoggerOptions());
        _loggerModule.OnLogReceived += Write;
        _task = Task.Factory.StartNew(WriteRoutine, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    /// <summary>Returns when all lines are written.</summary>
    public void Dispose()
    {
        if (_isDisposed.IsSet)
            return;
        _loggerModule.OnLogReceived -= Write;
        _logQueue.CompleteAdding();
        _isDisposed.Set();
        _task.Wait();
    }

    private void Write(LogLevel level, string message)
    {
        // While the disk fails lines gather here; those for which there is no room are lost.
        if (!_logQueue.IsAddingCompleted)
            _logQueue.TryAdd(new LogItem(level, Device.UtcNow, message));
    }

    private void WriteRoutine()
    {
        var lastFailure = "";
        while (!_logQueue.IsCompleted)
        {
            try
            {
                WriteToFile();
            }
            catch (Exception exception)
            {
                if (exception.Message != lastFailure)
                    Log.Exception(new IOException($"#FileLoggerThread# {exception.Message}", exception));
                lastFailure = exception.Message;
                if (_isDisposed.Wait(RetryDelay))
                    return;
            }
        }
    }

    /// <summary>Writes lines until the file is full, which then takes the place of the day's former full one, or until the end.</summary>
    private void WriteToFile()
    {
        var path = _files.CombinePath(Device.UtcNow);
        using (var writer = LogFiles.Open(path))
        {
            var isFull = false;
            while (!isFull && _logQueue.TryTake(out var item, Timeout.Infinite))
            {
                writer.WriteLine(LogFiles.Format(item.logType, item.timestamp, item.message));
                isFull = _files.IsTooLarge(writer.BaseStream.Length);
            }
            if (!isFull)
                return;
        }
        File.Move(path, LogFiles.Overflow(path), overwrite: true);
    }

    private readonly record struct LogItem(LogLevel logType, DateTimeOffset timestamp, string message);
}
