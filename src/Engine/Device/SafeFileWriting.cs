namespace Engine;

/// <summary>A file on its way: <see cref="Commit"/> puts it in place of the old one; disposed without that, it leaves the old one as it was.</summary>
public sealed class SafeFileWriting : IDisposable
{
    private readonly string _path;
    private readonly string _temporaryPath;
    private readonly FileStream _stream;
    private bool _isOver;

    public SafeFileWriting(string path)
    {
        _path = Path.GetFullPath(path);
        _temporaryPath = $"{_path}.{Path.GetRandomFileName()}.tmp";
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
        _stream = new FileStream(_temporaryPath, FileMode.CreateNew, FileAccess.Write, FileShare.None);
    }

    public Stream Stream => _stream;

    public void Commit()
    {
        _stream.Flush(flushToDisk: true);
        _stream.Dispose();
        File.Move(_temporaryPath, _path, overwrite: true);
        _isOver = true;
    }

    public void Dispose()
    {
        _stream.Dispose();
        if (!_isOver)
            File.Delete(_temporaryPath);
        _isOver = true;
    }
}
