using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Orvat.Analytics;

/// <summary>An event that was taken, and the file that remembers it until it has arrived.</summary>
internal sealed record WaitingEvent(string Line, PersistantQueue File);

/// <summary>Events that wait in the files of a folder, from which the newest file is taken first. Where too many wait, the oldest files go.</summary>
internal sealed class LongPersistantQueue(string directoryPath, int chunkSize, int capacity)
{
    /// <summary>The newest first. It takes what comes.</summary>
    private readonly List<(string Path, PersistantQueue Queue)> _files =
    [
        .. Directory.Exists(directoryPath)
            ? Directory.GetFiles(directoryPath).OrderDescending(StringComparer.Ordinal).Select(path => (path, new PersistantQueue(path)))
            : [],
    ];

    public void Enqueue(string line)
    {
        // Where somebody holds the newest, what waits there waits on, and the next events get a file of their own.
        if (_files.Count == 0 || !_files[0].Queue.TryLoad() || _files[0].Queue.LineInFile >= chunkSize)
            AddFile();
        _files[0].Queue.Enqueue(line);
    }

    public bool TryDequeue([NotNullWhen(true)] out WaitingEvent? taken)
    {
        taken = null;
        foreach (var (path, queue) in _files)
        {
            try
            {
                if (queue.TryDequeue(out var line))
                {
                    taken = new WaitingEvent(line, queue);
                    return true;
                }
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"#Analytics# {Path.GetFileName(path)} can't be read now: {exception.Message}");
            }
        }
        return false;
    }

    /// <summary>These have arrived, if they were taken here.</summary>
    public void RecalculateCount(IReadOnlyCollection<WaitingEvent> arrived)
    {
        foreach (var (_, queue) in _files)
            if (arrived.Count(taken => taken.File == queue) is > 0 and var count)
                Guarded.Run(() => queue.RecalculateCount(count));
        Delete(_files.FindAll(file => file.Queue.CanBeDeleted));
    }

    private void AddFile()
    {
        Directory.CreateDirectory(directoryPath);
        var time = Device.UtcNow.ToString("yyyy-MM-dd-HH-mm-ss", CultureInfo.InvariantCulture);
        var path = Path.Combine(directoryPath, $"[{time}]{Guid.NewGuid():N}");
        _files.Insert(0, (path, new PersistantQueue(path)));
        if (_files.Count <= capacity)
            return;
        Log.Warning($"#Analytics# {_files.Count} files wait for the collector: the oldest are given up");
        Delete(_files[^(capacity / 2)..]);
    }

    private void Delete(List<(string Path, PersistantQueue Queue)> files)
    {
        foreach (var file in files)
        {
            file.Queue.DeleteFile();
            _files.Remove(file);
        }
    }
}
