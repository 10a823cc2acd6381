/*
 * Works out each folder on first use and keeps its path until the hook given to
 * RunOnce.BeforeFirstScene clears both; the next read then works it out again.
 */
using System.Runtime.CompilerServices;

namespace Orvat.Framework;

/// <summary>The folders of the game's own files.</summary>
public static class OrvatDataPath
{
    private static string? _persistentDataPath;
    private static string? _cacheDataPath;

    public static string PersistentDataPath => _persistentDataPath ??= Folders.Make(Path.Combine(Folders.PersistentData, Device.ApplicationId));

    public static string CacheDataPath => _cacheDataPath ??= Folders.Cache;

    public static void CreateDirectory(string path) => Folders.Make(path);

    /// <summary>
    /// The runtime calls this when the module is initialised, so nobody has to.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => _persistentDataPath = _cacheDataPath = null);
}
