using System.IO.Compression;
using System.Security.Cryptography;

namespace ContentBuilder;

/// <summary>
/// Makes packs: content that installed games fetch from a web server. Each folder of the source becomes one, and a list names them all. What is written
/// lies as games look for it: a folder for the version of the game, in it one for the list's hash.
/// </summary>
internal static class Packs
{
    private const string BuildFolder = ".built";

    /// <summary>The same content always gives the same file, and so the same hash.</summary>
    private static readonly DateTimeOffset EntryTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static bool Publish(string source, string output)
    {
        var packs = new List<object>();
        var files = new List<(string Name, byte[] Data)>();
        foreach (var folder in Directory.GetDirectories(source).Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileName(folder);
            var built = Path.Combine(output, BuildFolder, name);
            var result = ContentBuild.Run(folder, built, name);
            result.PrintErrors();
            if (result.Errors.Count > 0)
                return false;
            var data = Zip(built);
            files.Add((name, data));
            packs.Add(new { name, assets = ContentIndex.Read(built).Entries.Keys.Order(StringComparer.Ordinal), hash = HashOf(data), size = data.LongLength });
        }
        var list = System.Text.Encoding.UTF8.GetBytes(RecordJson.Write(new { bundles = packs }));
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

    private static string ShortVersion => string.Join('.', Device.ApplicationVersion.Split('.').Take(2));

    private static string HashOf(byte[] data) => Convert.ToHexStringLower(MD5.HashData(data));

    private static byte[] Zip(string folder)
    {
        using var stream = new MemoryStream();
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
            foreach (var file in ContentIndex.Read(folder).Entries.Values.Select(entry => entry.File).Append(ContentIndex.FileName).Distinct().Order(StringComparer.Ordinal))
            {
                var entry = archive.CreateEntry(file.Replace('\\', '/'));
                entry.LastWriteTime = EntryTime;
                using var target = entry.Open();
                target.Write(File.ReadAllBytes(Path.Combine(folder, file)));
            }
        return stream.ToArray();
    }
}
