namespace Orvat.Framework.Logger.Impl;

/// <summary>Writes each log line to the day's file before the call that logs it returns.</summary>
public sealed class FileLogger : IDisposable
{
    private const int MostPending = 1000;

    private readonly ILoggerModule _loggerModule;
    private readonly LogFiles _files;
    private readonly Queue<LogLine> _cacheLog = [];
    private bool _isDeferred;

    public FileLogger(ILoggerModule loggerModule, [Inject(Optional = true)] FileLoggerOptions? options = null)
    {
        _loggerModule = loggerModule;
        _files = new LogFiles(options ?? new FileLoggerOptions());
        _loggerModule.OnLogReceived += Write;
    }

    public void Dispose() => _loggerModule.OnLogReceived -= Write;

    private void Write(LogLevel level, string message)
    {
        DateTimeOffset now = Device.UtcNow;
        var line = new LogLine(_files.CombinePath(now), LogFiles.Format(level, now, message));
        lock (_cacheLog)
        {
            try
            {
                MakeRoom(line.FilePath);
                Append(line);
            }
            catch (Exception exception)
            {
                Keep(line);
                Keep(line with { Log = exception.Message });
            }
            if (_cacheLog.Count == 0 || _isDeferred)
                return;
            _isDeferred = true;
            MainThread.Context.Post(_ => DeferredLogging(), null);
        }
    }

    /// <summary>Tries the lines again that could not be written. What fails once more waits for the next line that is logged.</summary>
    private void DeferredLogging()
    {
        lock (_cacheLog)
        {
            _isDeferred = false;
            for (var left = _cacheLog.Count; left > 0; left--)
            {
                var line = _cacheLog.Dequeue();
                try
                {
                    Append(line);
                }
                catch (Exception)
                {
                    // Why it fails stands in the queue already.
                    Keep(line);
                }
            }
        }
    }

    private void Keep(LogLine line)
    {
        if (_cacheLog.Count >= MostPending)
            _cacheLog.Dequeue();
        _cacheLog.Enqueue(line);
    }

    /// <summary>Puts a full file aside. The first one of a day stays, later ones are lost.</summary>
    private void MakeRoom(string path)
    {
        var file = new FileInfo(path);
        if (!file.Exists || !_files.IsTooLarge(file.Length))
            return;
        if (File.Exists(LogFiles.Overflow(path)))
            file.Delete();
        else
            file.MoveTo(LogFiles.Overflow(path));
    }

    private static void Append(LogLine line)
    {
        using var writer = LogFiles.Open(line.FilePath);
        writer.WriteLine(line.Log);
    }

    private readonly record struct LogLine(string FilePath, string Log);
}
