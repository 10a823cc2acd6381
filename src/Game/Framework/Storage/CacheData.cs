namespace Orvat.Framework;

/// <summary>One file in the cache, by its name, the hash of its content and the version it belongs to.</summary>
public readonly record struct CacheData
{
    private const string CommonVersion = "common_version";

    /// <summary>All three may come from a server, so none may lead to another folder.</summary>
    public CacheData(string fileName, string? hash, string? version)
    {
        FileName = fileName;
        Hash = string.IsNullOrEmpty(hash) ? CommonVersion : hash;
        Version = string.IsNullOrEmpty(version) ? CommonVersion : version;
        FilePath = SafeFile.PathOf(SafeFile.PathOf(SafeFile.PathOf(OrvatDataPath.CacheDataPath, Version), FileName), Hash);
    }

    public string FileName { get; }

    public string Hash { get; }

    public string Version { get; }

    public string FilePath { get; }

    public bool IsExists() => File.Exists(FilePath);

    public string ReadAllText() => File.ReadAllText(FilePath);

    public void WriteAllText(string data) => SafeFile.WriteAllText(FilePath, data);

    public Stream Read() => File.OpenRead(FilePath);

    public Stream Write()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        return File.Create(FilePath);
    }

    public void Clear() => File.Delete(FilePath);
}
