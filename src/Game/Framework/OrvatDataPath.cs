using System.Runtime.CompilerServices;

namespace Orvat.Framework;

/// <summary>The folders of the game's own files. They exist.</summary>
public static class OrvatDataPath
{
    private static string? _persistentDataPath;
    private static string? _cacheDataPath;

    public static string PersistentDataPath => _persistentDataPath ??= Existing(Path.Combine(Folders.PersistentData, Device.ApplicationId));

    public static string CacheDataPath => _cacheDataPath ??= Existing(Folders.Cache);

    public static void CreateDirectory(string path) => Directory.CreateDirectory(path);

    private static string Existing(string path)
    {
        CreateDirectory(path);
        return path;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => _persistentDataPath = _cacheDataPath = null);
}
