using System.Security.Cryptography;
using System.Text.Json;

namespace Server;

/// <summary>Keeps the server's memory in one file. One that can't be read is put aside, and everybody begins anew.</summary>
internal sealed class ServerFile(string folder, IServerCipher? cipher)
{
    private const int SigningKeyLength = 32;
    private const int Attempts = 10;
    private const int PauseMilliseconds = 50;

    private readonly string _path = Path.Combine(folder, "server.json");
    private readonly JsonSerializerOptions _options = new(ServerJson.Options) { Converters = { new SecretConverter(cipher) } };

    public ServerData Read()
    {
        if (File.Exists(_path))
        {
            try
            {
                if (JsonSerializer.Deserialize<ServerData>(File.ReadAllBytes(_path), _options) is { SigningKey.Length: SigningKeyLength } data)
                    return data;
            }
            catch (Exception exception) when (exception is JsonException or FormatException or CryptographicException)
            {
                // Below it is kept for whoever wants to look.
            }
            File.Move(_path, FreePath());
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
            JsonSerializer.Serialize(stream, data, _options);
            stream.Flush(flushToDisk: true);
        }
        Replace(unfinished);
    }

    // A virus scanner may hold the old file for a moment.
    private void Replace(string unfinished)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                File.Move(unfinished, _path, overwrite: true);
                return;
            }
            catch (Exception exception) when (attempt < Attempts && exception is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(PauseMilliseconds);
            }
        }
    }

    // Each damaged file may hold what the others lack.
    private string FreePath()
    {
        var path = _path + ".damaged";
        for (var number = 2; File.Exists(path); number++)
            path = $"{_path}.damaged-{number}";
        return path;
    }
}
