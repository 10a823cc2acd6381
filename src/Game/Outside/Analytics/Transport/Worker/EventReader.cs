using Newtonsoft.Json;

namespace Orvat.Analytics;

/// <summary>Takes events from the files of a folder, and remembers in each how far they have arrived.</summary>
internal sealed class EventReader
{
    public const string FileEnding = ".data";
    private const string META_FILE_NAME = "meta.json";

    private readonly string _directoryPath;
    private readonly string _metaFilePath;

    /// <summary>By file: where the first event begins that hasn't arrived.</summary>
    private readonly Dictionary<string, long> _meta;

    /// <summary>By file: how far the batch reaches that is on its way.</summary>
    private readonly Dictionary<string, FileInfo> _batchData = [];

    /// <summary>Those that nobody writes to any more, in the order in which they are read.</summary>
    private readonly List<string> _files = [];

    private string? _hotFile;
    private long _hotFileLength;

    public EventReader(string directoryPath)
    {
        _directoryPath = directoryPath;
        _metaFilePath = GetFilePath(META_FILE_NAME);
        Directory.CreateDirectory(directoryPath);
        SafeFile.DeleteLeftovers(directoryPath);
        _meta = ReadMeta();
        _files.AddRange(Directory.GetFiles(directoryPath, $"*{FileEnding}").Select(path => Path.GetFileName(path)).OrderDescending(StringComparer.Ordinal));
        _files.ForEach(file => _meta.TryAdd(file, 0));
    }

    /// <summary>Names the file that is being written. The one before is done.</summary>
    public void SetHotFile(string fileName)
    {
        if (_hotFile is not null)
            _files.Add(_hotFile);
        _files.Remove(fileName);
        _hotFile = fileName;
        _hotFileLength = 0;
        _meta.TryAdd(fileName, 0);
    }

    /// <summary>So much of it holds whole events.</summary>
    public void SetHotFileLength(long length) => _hotFileLength = length;

    /// <summary>Begins a batch, which <see cref="TransactionComplete"/> has to end.</summary>
    public IEnumerable<string> ExtractEvents(int capacity)
    {
        if (_batchData.Count > 0)
            throw new InvalidOperationException("Transaction not completed");
        return ReadAll().Take(capacity);
    }

    /// <param name="isSuccess">Whether the batch has arrived. Another one begins with the same events otherwise.</param>
    public void TransactionComplete(bool isSuccess)
    {
        if (isSuccess && _batchData.Count > 0)
        {
            foreach (var (file, read) in _batchData)
                _meta[file] = read.Position;
            // What has arrived is noted before anything else can fail.
            SafeFile.WriteAllText(_metaFilePath, JsonConvert.SerializeObject(_meta));
            foreach (var (file, read) in _batchData)
                if (read.Position == read.Length && file != _hotFile)
                    Delete(file);
        }
        _batchData.Clear();
    }

    private IEnumerable<string> ReadAll()
    {
        if (_hotFile is not null && _meta[_hotFile] < _hotFileLength)
            foreach (var line in ReadEvents(_hotFile, _meta[_hotFile], _hotFileLength))
                yield return line;
        foreach (var file in _files)
            foreach (var line in ReadEvents(file, _meta[file], end: 0))
                yield return line;
    }

    /// <param name="end">0 for all that is there.</param>
    private IEnumerable<string> ReadEvents(string fileName, long start, long end)
    {
        using var file = TryOpen(fileName);
        if (file is null)
            yield break;
        using var reader = new BinaryReader(file);
        if (start >= end)
            end = file.Length;
        _batchData[fileName] = new FileInfo(start, end);
        file.Position = start;
        while (file.Position < end)
        {
            var line = TryRead(reader, fileName);
            _batchData[fileName] = new FileInfo(line is null ? end : file.Position, end);
            if (line is null)
                yield break;
            if (line.Length > 0)
                yield return line;
        }
    }

    /// <summary>None where the program ended while it wrote: nothing follows there.</summary>
    private static string? TryRead(BinaryReader reader, string fileName)
    {
        try
        {
            return reader.ReadString();
        }
        catch (Exception exception) when (exception is EndOfStreamException or FormatException or IOException)
        {
            Log.Warning($"#Analytics# The end of {fileName} was never written: {exception.Message}");
            return null;
        }
    }

    /// <summary>None while somebody holds it: its events wait on.</summary>
    private FileStream? TryOpen(string fileName)
    {
        try
        {
            return new FileStream(GetFilePath(fileName), FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"#Analytics# {fileName} can't be read now: {exception.Message}");
            return null;
        }
    }

    private void Delete(string fileName)
    {
        try
        {
            File.Delete(GetFilePath(fileName));
            _meta.Remove(fileName);
            _files.Remove(fileName);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"#Analytics# {fileName} can't be deleted now: {exception.Message}");
        }
    }

    private Dictionary<string, long> ReadMeta()
    {
        try
        {
            if (File.Exists(_metaFilePath))
                return JsonConvert.DeserializeObject<Dictionary<string, long>>(File.ReadAllText(_metaFilePath)) ?? [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Exception(exception);
        }
        return [];
    }

    private string GetFilePath(string fileName) => Path.Combine(_directoryPath, fileName);

    /// <param name="Position">Behind the last event that was read.</param>
    /// <param name="Length">What the file held then.</param>
    private readonly record struct FileInfo(long Position, long Length);
}
