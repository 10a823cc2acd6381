using System.Security.Cryptography;
using System.Text.Json;

namespace Server;

/// <summary>Keeps the server's memory in one file. One that can't be read is put aside, and everybody begins anew.</summary>
/// <param name="mostMegabytes">A file that has them takes nothing that would make it longer: each change writes all of it.</param>
internal sealed class ServerFile(string folder, IServerCipher? cipher, double mostMegabytes)
{
    private const string FileName = "server.json";
    private const int SigningKeyLength = 32;
    private const int BytesOfAMegabyte = 1024 * 1024;
    private const int Attempts = 10;
    private const int PauseMilliseconds = 50;

    private readonly string _path = Path.Combine(folder, FileName);
    private readonly JsonSerializerOptions _options = new(ServerJson.Options) { Converters = { new SecretConverter(cipher) } };

    /// <summary>What the file holds.</summary>
    private byte[] _kept = [];

    /// <summary>Where a file lies that could not be read.</summary>
    public string? PutAside { get; private set; }

    public ServerData Read()
    {
        if (File.Exists(_path))
        {
            if (TryRead() is { } data)
                return data;
            // Kept for whoever wants to look.
            _kept = [];
            PutAside = FreePath();
            File.Move(_path, PutAside);
        }
        return new ServerData { SigningKey = RandomNumberGenerator.GetBytes(SigningKeyLength) };
    }

    /// <summary>Leaves the file as it is. None if it is damaged.</summary>
    public ServerData? TryRead()
    {
        _kept = File.ReadAllBytes(_path);
        try
        {
            return ReadKept() is { SigningKey.Length: SigningKeyLength } data ? data : null;
        }
        catch (Exception exception) when (exception is JsonException or FormatException or CryptographicException)
        {
            return null;
        }
    }

    /// <summary>What was there before a change that could not be written.</summary>
    public ServerData ReadKept()
    {
        var data = _kept.Length == 0 ? new ServerData() : JsonSerializer.Deserialize<ServerData>(_kept, _options) ?? throw new JsonException("The file says null");
        // Somebody may have taken their account out of the file by hand.
        data.ForgetWhoLeft();
        return data;
    }

    /// <summary>Neither a crash nor a full disc leaves half a file.</summary>
    public void Write(ServerData data)
    {
        var bytes = JsonSerializer.SerializeToUtf8Bytes(data, _options);
        if (bytes.Length > Math.Max(mostMegabytes * BytesOfAMegabyte, _kept.Length))
            throw Refusal.Full($"{FileName} has its {mostMegabytes} megabytes: --megabytes allows more");
        Directory.CreateDirectory(folder);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        // Windows keeps the player's folder for its user.
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        var unfinished = _path + ".unfinished";
        try
        {
            using (var stream = new FileStream(unfinished, options))
            {
                stream.Write(bytes);
                stream.Flush(flushToDisk: true);
            }
            Replace(unfinished);
        }
        catch
        {
            // It would take what little room is left.
            File.Delete(unfinished);
            throw;
        }
        _kept = bytes;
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
