using System.IO.Compression;
using System.Text;
using System.Text.RegularExpressions;
using Google.Protobuf;
using Orvat.Framework;
using Orvat.Framework.User;
using Orvat.Framework.User.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>
/// Packs what support needs to see: the game as it is now, what was bought, who plays, and the end of each log. Nothing else goes along. The letter's
/// window tells the player of it, so whoever adds a file adds it there too.
/// </summary>
public sealed partial class LetterArchive(ISaveStateProvider saveStateProvider, IPersistentDataPathManager paths, IUser user)
{
    public const string FileName = "SAVE_DATA.zip";

    private const int LogBytes = 1 << 20;

    private static readonly string[] SaveFiles = ["local0", "local1", "backup"];

    [GeneratedRegex(@"[\w.+-]+@[\w-]+(\.[\w-]+)+|\beyJ[\w-]+(\.[\w-]+)*")]
    private static partial Regex AddressesAndTickets { get; }

    public async Task<byte[]> Pack()
    {
        saveStateProvider.Save(saveStateProvider.GetSave());
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        var secrets = new[] { user.UserData.Password, user.UserData.Email, user.UserData.Facebook?.AccessToken, user.UserData.Facebook?.UserId, home }
            .OfType<string>().Where(secret => secret.Length > 1).ToArray();
        var player = ((UserData)user.UserData).Clone();
        (player.Email, player.Password, player.Facebook) = ("", "", null);
        var (saves, folder) = (paths.SavesStoragePath, paths.PersistentDataPath);
#pragma warning disable RS0030 // Files of some megabytes are packed, and nothing of the game is touched.
        return await Task.Run(() => Pack(saves, folder, player.ToByteArray(), secrets));
#pragma warning restore RS0030
    }

    private static byte[] Pack(string saves, string folder, byte[] player, string[] secrets)
    {
        using var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create, leaveOpen: true))
        {
            var name = Path.GetFileName(folder);
            foreach (var file in SaveFiles)
                Add(archive, $"{name}/Saves/{file}", () => Read(Path.Combine(saves, file)));
            Add(archive, $"{name}/UserData", () => player);
            Add(archive, $"{name}/store.json", () => Read(Path.Combine(folder, "store.json")));
            foreach (var log in FindLogs())
                Add(archive, $"logs/{Path.GetFileName(log)}", () => Mask(Read(log), secrets));
        }
        return packed.ToArray();
    }

    private static IEnumerable<string> FindLogs() => new[] { ("logs", "log*.txt"), ("network_log", "network *.log") }
        .Select(logs => (Folder: Path.Combine(OrvatDataPath.PersistentDataPath, logs.Item1), Files: logs.Item2))
        .Where(logs => Directory.Exists(logs.Folder))
        .SelectMany(logs => Directory.GetFiles(logs.Folder, logs.Files));

    /// <summary>One that can't be read must not keep the letter here.</summary>
    private static void Add(ZipArchive archive, string name, Func<byte[]?> read) => Guarded.Run(() =>
    {
        if (read() is not { } bytes)
            return;
        using var entry = archive.CreateEntry(name).Open();
        entry.Write(bytes);
    });

    /// <summary>The end of a file, which somebody may still be writing.</summary>
    private static byte[]? Read(string path)
    {
        if (!File.Exists(path))
            return null;
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        var isLog = path.EndsWith(".log", StringComparison.Ordinal) || path.EndsWith(".txt", StringComparison.Ordinal);
        if (isLog && file.Length > LogBytes)
            file.Seek(-LogBytes, SeekOrigin.End);
        using var bytes = new MemoryStream();
        file.CopyTo(bytes);
        return bytes.ToArray();
    }

    private static byte[]? Mask(byte[]? log, string[] secrets) => log is null ? null : Encoding.UTF8.GetBytes(
        secrets.Aggregate(AddressesAndTickets.Replace(Encoding.UTF8.GetString(log), "***"), (text, secret) => text.Replace(secret, "***", StringComparison.OrdinalIgnoreCase)));
}
