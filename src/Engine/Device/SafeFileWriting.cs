namespace Engine;

/// <summary>A file on its way: <see cref="Commit"/> puts it in place of the old one; disposed without that, it leaves the old one as it was.</summary>
public sealed class SafeFileWriting : IDisposable
{
    internal const string TemporaryEnding = ".unfinished";

    private readonly string _path;
    private readonly string _temporaryPath;
    private readonly FileStream _stream;
    private bool _isOver;

    /// <param name="path">The file to replace.</param>
    /// <param name="isPrivate">Whether only the player's account may read it.</param>
    public SafeFileWriting(string path, bool isPrivate = false)
    {
        _path = Path.GetFullPath(path);
        _temporaryPath = $"{_path}.{Path.GetRandomFileName()}{TemporaryEnding}";
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, Share = FileShare.None };
        // Windows keeps the whole folder for its user.
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        _stream = new FileStream(_temporaryPath, options);
    }

    public Stream Stream => _stream;

    public void Commit()
    {
        _stream.Flush(flushToDisk: true);
        _stream.Dispose();
        SafeFile.Patiently(_path, () =>
        {
            File.Move(_temporaryPath, _path, overwrite: true);
            return true;
        });
        _isOver = true;
    }

    public void Dispose()
    {
        try
        {
            // On a full disc this fails for what is still buffered.
            _stream.Dispose();
        }
        finally
        {
            if (!_isOver)
                File.Delete(_temporaryPath);
            _isOver = true;
        }
    }
}
