namespace Orvat.Framework;

/// <summary>
/// One folder as a table of files by name. It knows the files that were there when it was made and those that came through it.
/// Whole values are replaced safely: a crash or a full disc leaves the old one.
/// </summary>
public sealed class DataStorage
{
    private readonly string _path;
    private readonly HashSet<string> _keys;

    public DataStorage(string directoryPath)
    {
        _path = directoryPath;
        if (!Directory.Exists(_path))
        {
            Log.Info($"Create data storage {_path}");
            Folders.Make(_path);
        }
        if (!Directory.Exists(_path))
        {
            _keys = [];
            return;
        }
        SafeFile.DeleteLeftovers(_path);
        _keys = [.. Directory.GetFiles(_path).Select(path => Path.GetFileName(path))];
    }

    public bool ContainsKey(string key) => _keys.Contains(key);

    public IReadOnlyCollection<string> GetKeys() => _keys;

    public Stream Read(string key) => SafeFile.Read(Known(key));

    public string ReadAllText(string key) => File.ReadAllText(Known(key));

    public byte[] ReadAllBytes(string key) => File.ReadAllBytes(Known(key));

    /// <summary>Empties the file and lets the caller fill it, with whatever a crash leaves half done.</summary>
    public Stream Write(string key)
    {
        var stream = File.Create(PathOf(key));
        _keys.Add(key);
        return stream;
    }

    public void WriteAllText(string key, string text)
    {
        SafeFile.WriteAllText(PathOf(key), text);
        _keys.Add(key);
    }

    public void WriteAllBytes(string key, ReadOnlySpan<byte> bytes)
    {
        SafeFile.WriteAllBytes(PathOf(key), bytes);
        _keys.Add(key);
    }

    public void Copy(string keyFrom, string keyTo) => WriteAllBytes(keyTo, ReadAllBytes(keyFrom));

    public void Rename(string key, string newKey)
    {
        File.Move(Known(key), PathOf(newKey));
        _keys.Remove(key);
        _keys.Add(newKey);
    }

    public void Remove(string key)
    {
        if (!ContainsKey(key))
            return;
        File.Delete(PathOf(key));
        _keys.Remove(key);
    }

    /// <summary>Also of a file that does not exist.</summary>
    public FileInfo GetFileInfo(string key) => new(PathOf(key));

    private string PathOf(string key) => SafeFile.PathOf(_path, key);

    private string Known(string key) => ContainsKey(key) ? PathOf(key) : throw new KeyNotFoundException($"{_path} has no file '{key}'");
}
