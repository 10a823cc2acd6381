using System.Globalization;

namespace Orvat.Analytics;

/// <summary>Appends events to a file of its own, which stays open while the player is here.</summary>
internal sealed class EventWriter
{
    private readonly string _directoryPath;
    private FileStream? _writer;

    public EventWriter(string directoryPath, bool isPersistentStream)
    {
        _directoryPath = directoryPath;
        var time = Device.UtcNow.ToString("yyyy-MM-dd-HH-mm-ss", CultureInfo.InvariantCulture);
        CurrentFilePath = Path.Combine(directoryPath, $"[{time}]{Guid.NewGuid():N}{EventReader.FileEnding}");
        IsPersistentStream = isPersistentStream;
    }

    public string CurrentFilePath { get; }

    /// <summary>Whether the file is held between two events.</summary>
    public bool IsPersistentStream
    {
        get;
        set
        {
            field = value;
            if (!value)
                ClosePersistentStream();
        }
    }

    /// <summary>Answers the length of the file, which ends with a whole event whatever happens.</summary>
    public long WriteEvent(string message)
    {
        _writer ??= Open();
        var end = _writer.Length;
        try
        {
            _writer.Position = end;
            _writer.Write(ToRecord(message));
            return _writer.Position;
        }
        catch (IOException)
        {
            _writer.SetLength(end);
            throw;
        }
        finally
        {
            if (!IsPersistentStream)
                ClosePersistentStream();
        }
    }

    public void ClosePersistentStream()
    {
        _writer?.Dispose();
        _writer = null;
    }

    private static byte[] ToRecord(string message)
    {
        using var record = new MemoryStream();
        using (var writer = new BinaryWriter(record))
            writer.Write(message);
        return record.ToArray();
    }

    /// <summary>Nothing waits in the program's memory, which ends with it.</summary>
    private FileStream Open()
    {
        Directory.CreateDirectory(_directoryPath);
        return new FileStream(CurrentFilePath, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read, bufferSize: 0);
    }
}
