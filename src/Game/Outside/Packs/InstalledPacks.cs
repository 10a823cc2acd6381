using System.IO.Compression;
using System.Runtime.CompilerServices;

namespace Orvat.Framework.Assets.Impl;

/// <summary>
/// The packs on this computer. They are content like the game's own and join it as the program starts, before anything is read. None may ever
/// keep the player out: what two starts in a row didn't survive stays out, until other packs come. A pack that is newer than one that came with the game
/// takes the place of that, but only in the release that fetched it: the next one may be newer still.
/// </summary>
public static class InstalledPacks
{
    private const string ListName = "installed.tsv";

    /// <summary>Counts the starts with packs since the last one that ended well.</summary>
    private const string MarkName = "starting";
    private const int MostFailedStarts = 2;
    private const string UnfinishedEnding = ".unfinished";

    private static readonly Dictionary<Pack, ContentIndex> Mounted = [];
    private static List<Pack>? _packs;
    private static StreamingAssetsMeta? _shipped;
    private static bool _isGameUp;
    private static bool _mustStayOut;

    private static string Folder => Path.Combine(Folders.Cache, "packs");

    private static string MarkPath => Path.Combine(Folder, MarkName);

    private static List<Pack> Packs => _packs ??= ReadList();

    private static StreamingAssetsMeta Shipped => _shipped ??= StreamingAssetsMeta.Read();

    /// <summary>Joins them to the game's own content.</summary>
    public static void MountAll()
    {
        if (Packs.Count == 0)
            return;
        if (CountFailedStarts() >= MostFailedStarts)
        {
            Log.Warning("#Packs# The last starts with them didn't end well: they stay out");
            _mustStayOut = true;
            return;
        }
        MarkStart();
        foreach (var pack in Packs)
            TryMount(pack);
    }

    /// <summary>
    /// Puts those that are newer than what came with the game in its place, and takes back what the list doesn't name any more. Answers whether anything
    /// changed: then the game must begin anew, for some of the old was read already.
    /// </summary>
    public static bool ReplaceShipped(IReadOnlyCollection<Bundle> newer)
    {
        if (_mustStayOut)
            return false;
        var isChanged = false;
        foreach (var pack in Packs.Concat(Mounted.Keys).Distinct().Where(IsShipped).ToList())
        {
            var next = newer.FirstOrDefault(bundle => bundle.Name == pack.Name);
            if (next is null)
                Remove(pack.Name);
            if (next is null || (next.Hash != pack.Hash && next.IsCached))
                isChanged |= Unmount(pack.Name, pack.Hash);
        }
        foreach (var pack in newer.Where(bundle => bundle.IsCached).Select(bundle => new Pack(bundle.Name, bundle.Hash)).Where(pack => !Mounted.ContainsKey(pack)))
            isChanged |= TryMount(pack);
        if (!isChanged)
            return false;
        if (CountFailedStarts() == 0)
            MarkStart();
        Engine.Assets.ReadAnew();
        return true;
    }

    /// <summary>The start begins. When it begins once more because it failed, it does so without packs.</summary>
    public static void BeginStart(bool hasFailed)
    {
        if (hasFailed && !_isGameUp && Mounted.Count > 0)
        {
            Log.Error("#Packs# The game doesn't start with them: they are left out");
            ApplicationEvents.Quitting -= RemoveMark;
            foreach (var index in Mounted.Values)
                Engine.Assets.Unmount(index);
            Mounted.Clear();
            _mustStayOut = true;
            Engine.Assets.ReadAnew();
        }
    }

    /// <summary>The game is up, with all of them.</summary>
    public static void EndStart()
    {
        _isGameUp = true;
        if (Mounted.Count > 0)
            RemoveMark();
        DeleteLeftovers();
    }

    public static bool Contains(string name, string hash) => Packs.Contains(new Pack(name, hash));

    public static bool IsMounted(string name, string hash) => Mounted.ContainsKey(new Pack(name, hash));

    /// <summary>Whether its content is there now.</summary>
    public static bool TryMount(string name, string hash) => Contains(name, hash) && TryMount(new Pack(name, hash));

    public static bool Unmount(string name, string hash)
    {
        if (!Mounted.Remove(new Pack(name, hash), out var index))
            return false;
        Engine.Assets.Unmount(index);
        return true;
    }

    /// <summary>Unpacks a file and keeps it for the next start, in place of an older one of its name. May run on any thread.</summary>
    public static void Unpack(string file, string name, string hash)
    {
        var folder = new Pack(name, hash).Folder;
        var unfinished = folder + UnfinishedEnding;
        Delete(unfinished);
        ZipFile.ExtractToDirectory(file, unfinished);
        // Nobody else may find out that it makes no sense.
        ContentIndex.Read(unfinished);
        Delete(folder);
        SafeFile.MoveFolder(unfinished, folder);
    }

    /// <summary>Notes an unpacked one.</summary>
    public static void Add(string name, string hash)
    {
        List<Pack> packs = [.. Packs.Where(pack => pack.Name != name), new Pack(name, hash)];
        WriteList(packs);
        _packs = packs;
        // Whatever was wrong before, this is another set.
        if (Mounted.Count == 0)
            RemoveMark();
    }

    public static void Remove(string name)
    {
        List<Pack> packs = [.. Packs.Where(pack => pack.Name != name)];
        WriteList(packs);
        _packs = packs;
    }

    /// <summary>The texts that packs bring in a language, as they were built.</summary>
    /// <param name="areNewer">Of those that take the place of what came with the game, or of the others.</param>
    public static IEnumerable<byte[]> ReadTexts(int languageId, bool areNewer)
    {
        foreach (var (pack, index) in Mounted)
            if (IsShipped(pack) == areNewer && index.Entries.TryGetValue($"StreamingData/Packs/{pack.Name}/{languageId}/locale", out var entry))
                yield return File.ReadAllBytes(Path.Combine(index.Folder, entry.File));
    }

    /// <summary>A place for a file on its way here.</summary>
    internal static string PathOfDownload(string name) => SafeFile.PathOf(Folders.Make(Folder), $"{name}{UnfinishedEnding}");

    private static bool TryMount(Pack pack)
    {
        if (Mounted.ContainsKey(pack))
            return true;
        try
        {
            var index = ContentIndex.Read(pack.Folder);
            Engine.Assets.Mount(index, IsShipped(pack) ? $"{pack.Name}/" : null);
            Mounted[pack] = index;
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or InvalidOperationException or ContentException or ArgumentException)
        {
            // Such as a level that the game itself has by now.
            Log.Error($"#Packs# '{pack.Name}' stays out: {exception.Message}");
            return false;
        }
    }

    private static List<Pack> ReadList()
    {
        var path = Path.Combine(Folder, ListName);
        if (!File.Exists(path) || SafeFile.ReadTextOrNone(path) is not { } text)
            return [];
        var version = AssetsUtils.GetShortVersion(Device.ApplicationVersion);
        return [.. text.Split('\n').Select(line => line.Split('\t')).Where(parts => parts.Length == 3 && AssetsUtils.GetShortVersion(parts[2]) == version)
            .Select(parts => (Pack: new Pack(parts[0], parts[1]), Version: parts[2]))
            .Where(line => line.Pack.IsPlain && (line.Version == Device.ApplicationVersion || !IsShipped(line.Pack))).Select(line => line.Pack)];
    }

    private static bool IsShipped(Pack pack) => Shipped.Find(pack.Name) is not null;

    private static void WriteList(List<Pack> packs) => SafeFile.WriteAllLines(
        Path.Combine(Folders.Make(Folder), ListName), packs.Select(pack => $"{pack.Name}\t{pack.Hash}\t{Device.ApplicationVersion}"));

    private static void DeleteLeftovers()
    {
        if (!Directory.Exists(Folder))
            return;
        var kept = Packs.Concat(Mounted.Keys).Select(pack => pack.Folder).ToHashSet();
        foreach (var folder in Directory.GetDirectories(Folder).Where(folder => !kept.Contains(folder)))
            Guarded.Run(() => Delete(folder));
    }

    private static void Delete(string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }

    private static void MarkStart()
    {
        var failures = CountFailedStarts();
        Guarded.Run(() => SafeFile.WriteAllText(MarkPath, $"{failures + 1}"));
        ApplicationEvents.Quitting -= RemoveMark;
        ApplicationEvents.Quitting += RemoveMark;
    }

    private static int CountFailedStarts() =>
        File.Exists(MarkPath) ? int.TryParse(SafeFile.ReadTextOrNone(MarkPath), out var count) ? count : 1 : 0;

    private static void RemoveMark() => Guarded.Run(() => File.Delete(MarkPath));

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        Mounted.Clear();
        _packs = null;
        _shipped = null;
        (_isGameUp, _mustStayOut) = (false, false);
    });

    private readonly record struct Pack(string Name, string Hash)
    {
        public string Folder => SafeFile.PathOf(InstalledPacks.Folder, $"{Name}-{Hash}");

        /// <summary>Whether the names lead nowhere else.</summary>
        public bool IsPlain => Name.Length > 0 && Hash.Length > 0 && $"{Name}{Hash}".All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');
    }
}
