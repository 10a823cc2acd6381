using System.Security.Cryptography;
using System.Text.Json;

namespace Server;

/// <summary>Keeps the server's memory in one file. One that can't be read is put aside, and everybody begins anew.</summary>
internal sealed class ServerFile(string folder)
{
    private const int SigningKeyLength = 32;

    private readonly string _path = Path.Combine(folder, "server.json");

    public ServerData Read()
    {
        if (File.Exists(_path))
        {
            try
            {
                if (JsonSerializer.Deserialize<ServerData>(File.ReadAllBytes(_path), ServerJson.Options) is { SigningKey.Length: SigningKeyLength } data)
                    return data;
            }
            catch (JsonException)
            {
                // Below it is kept for whoever wants to look.
            }
            File.Move(_path, _path + ".damaged", overwrite: true);
        }
        return new ServerData { SigningKey = RandomNumberGenerator.GetBytes(SigningKeyLength) };
    }

    /// <summary>Neither a crash nor a full disc leaves half a file.</summary>
    public void Write(ServerData data)
    {
        Directory.CreateDirectory(folder);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        // Windows keeps the player's folder for its user.
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        var unfinished = _path + ".unfinished";
        using (var stream = new FileStream(unfinished, options))
        {
            JsonSerializer.Serialize(stream, data, ServerJson.Options);
            stream.Flush(flushToDisk: true);
        }
        File.Move(unfinished, _path, overwrite: true);
    }
}
