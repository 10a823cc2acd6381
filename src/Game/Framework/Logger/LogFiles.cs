using System.Globalization;
using System.Text;

namespace Orvat.Framework.Logger.Impl;

/// <summary>The names and lines of log files: a file a day, and one more for what the day's file had no room for.</summary>
internal sealed class LogFiles
{
    private readonly FileLoggerOptions _options;

    /// <summary>Makes the folder, or clears its oldest files.</summary>
    public LogFiles(FileLoggerOptions options)
    {
        _options = options;
        if (Directory.Exists(options.Directory))
            ClearLogs();
        else
            Folders.Make(options.Directory);
    }

    public static string Format(LogLevel level, DateTimeOffset time, string message) =>
        string.Create(CultureInfo.InvariantCulture, $"{time:yyyy-MM-dd HH:mm:ss.fff zzz} [{level}] : {message}");

    public static string Overflow(string path) => Path.ChangeExtension(path, "first.txt");

    /// <summary>UTF-8 without a mark at its start, written line by line.</summary>
    public static StreamWriter Open(string path) => new(path, append: true, new UTF8Encoding(false)) { AutoFlush = true };

    public string CombinePath(DateTimeOffset time) => Path.Combine(_options.Directory, string.Create(
        CultureInfo.InvariantCulture, $"{_options.FileName}{time:yyyyMMdd}.{_options.Extension}"));

    public bool IsTooLarge(long length) => _options.IsSizeLimitExist && length > _options.SizeLimit;

    private void ClearLogs()
    {
        var files = new DirectoryInfo(_options.Directory).GetFiles();
        foreach (var file in files.OrderBy(file => file.LastWriteTimeUtc).Take(files.Length - _options.FileLimit))
            file.Delete();
    }
}
