using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Orvat.Framework.Assets;

namespace ContentBuilder;

/// <summary>
/// Makes packs: content that installed games fetch from a web server. Each folder of the source becomes one, and a list names them all. What is written
/// lies as games look for it: a folder for the version of the game, in it one for the list's hash.
/// </summary>
internal static class Packs
{
    /// <summary>Lies beside the game's content.</summary>
    public const string MetaFileName = "assets_meta.json";

    private const string BuildFolder = ".built";

    /// <summary>The same content always gives the same file, and so the same hash.</summary>
    private static readonly DateTimeOffset EntryTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static bool Publish(string source, string output)
    {
        var config = ReadConfig();
        var packs = new List<object>();
        var files = new List<(string Name, byte[] Data)>();
        foreach (var folder in Directory.GetDirectories(source).Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileName(folder);
            if (config?.RemoteBundlesRule?.CheckBundleName(name) == false)
            {
                Console.WriteLine($"{folder} stays here: no pack may have that name");
                continue;
            }
            var built = Path.Combine(output, BuildFolder, name);
            var result = ContentBuild.Run(folder, built, name);
            result.PrintErrors();
            if (result.Errors.Count > 0)
                return false;
            var data = Zip(built, config?.RemoteBundlesCompression ?? CompressionLevel.Optimal);
            files.Add((name, data));
            packs.Add(new { name, assets = ContentIndex.Read(built).Entries.Keys.Order(StringComparer.Ordinal), hash = HashOf(data), size = data.LongLength, version = Device.ApplicationVersion });
        }
        var list = Encoding.UTF8.GetBytes(RecordJson.Write(new { bundles = packs }));
        var place = Directory.CreateDirectory(Path.Combine(output, ShortVersion, HashOf(list))).FullName;
        foreach (var (name, data) in files)
            File.WriteAllBytes(Path.Combine(place, name), data);
        File.WriteAllBytes(Path.Combine(place, "assets_manifest.json"), list);
        // Beside the list it only shows games that the server answers.
        foreach (var folder in new[] { output, place })
            File.WriteAllText(Path.Combine(folder, "assets_manifest.hash"), HashOf(list));
        Console.WriteLine($"{source}: {packs.Count} packs; \"manifest_hash\": \"{HashOf(list)}\"");
        return true;
    }

    /// <summary>
    /// What comes with the game counts as packs, too: each folder is one, and a newer pack of its name may take the place of what is in it. The hash
    /// changes with the content.
    /// </summary>
    public static void WriteMeta(string output, IEnumerable<BuiltJob> jobs)
    {
        var packs =
            from job in jobs
            from folder in job.Entries.Where(entry => entry.Id.Contains('/')).Select(entry => entry.Id[..entry.Id.IndexOf('/')]).Distinct()
            group job.Key by folder into keys
            orderby keys.Key
            select new { assetType = 0, fileName = keys.Key, hash = HashOf(Encoding.UTF8.GetBytes(string.Join('\n', keys.Order(StringComparer.Ordinal)))) };
        File.WriteAllText(Path.Combine(output, MetaFileName), RecordJson.Write(new { _data = packs.ToList() }));
    }

    private static string ShortVersion => string.Join('.', Device.ApplicationVersion.Split('.').Take(2));

    private static string HashOf(byte[] data) => Convert.ToHexStringLower(MD5.HashData(data));

    /// <summary>The game's own content says how its packs are built.</summary>
    private static AssetsConfig? ReadConfig()
    {
        if (BuiltContent.Find(BuiltContent.Game) is not { } content)
            return null;
        Assets.Mount(content);
        return Assets.TryLoad<AssetsConfig>("packs/build", out var config) ? config : null;
    }

    private static byte[] Zip(string folder, CompressionLevel compression)
    {
        using var stream = new MemoryStream();
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
            foreach (var file in ContentIndex.Read(folder).Entries.Values.Select(entry => entry.File).Append(ContentIndex.FileName).Distinct().Order(StringComparer.Ordinal))
            {
                var entry = archive.CreateEntry(file.Replace('\\', '/'), compression);
                entry.LastWriteTime = EntryTime;
                using var target = entry.Open();
                target.Write(File.ReadAllBytes(Path.Combine(folder, file)));
            }
        return stream.ToArray();
    }
}
