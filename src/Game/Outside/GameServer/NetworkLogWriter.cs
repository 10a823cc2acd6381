using System.Globalization;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>A file a day in the folder "network_log". Only the two newest stay.</summary>
public sealed class NetworkLogWriter
{
    private const int KeptFiles = 2;

    private readonly string _directoryPath = Path.Combine(OrvatDataPath.PersistentDataPath, "network_log");
    private readonly string _filePath;

    public NetworkLogWriter()
    {
        Guarded.Run(() => Folders.Make(_directoryPath));
        _filePath = Path.Combine(_directoryPath, string.Create(CultureInfo.InvariantCulture, $"network {Device.Now:yyyy-MM-dd}.log"));
    }

    public void Init()
    {
        WriteLine("Init log.");
        DeleteOldLogFiles();
    }

    /// <summary>An answer may come when the player's folder is gone already.</summary>
    public void WriteLine(string line) => Guarded.Run(() =>
    {
        if (Directory.Exists(_directoryPath))
            File.AppendAllText(_filePath, $"[{Device.Now.ToString("HH:mm:ss", CultureInfo.InvariantCulture)}] {line}\n");
    });

    private void DeleteOldLogFiles() => Guarded.Run(() =>
    {
        foreach (var (path, _) in GetLogFilesWithDates(_directoryPath).Skip(KeptFiles))
            Guarded.Run(() => File.Delete(path));
    });

    private static IEnumerable<(string Path, DateTime Date)> GetLogFilesWithDates(string directoryPath) =>
        from path in Directory.GetFiles(directoryPath, "network *.log")
        let date = ParseDateFromFileName(path)
        where date is not null
        orderby date descending
        select (path, date.Value);

    private static DateTime? ParseDateFromFileName(string filePath) =>
        DateTime.TryParseExact(
            Path.GetFileNameWithoutExtension(filePath).Replace("network ", ""), "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : null;
}
