using System.Text;
using Newtonsoft.Json;

namespace Orvat.Framework.Assets.Impl;

/// <summary>Has the list of packs that the configuration names, once it was fetched. Any other list counts for nothing.</summary>
public interface IAssetsManifestProvider
{
    string GetManifestHash();

    /// <summary>Empty until there is one.</summary>
    Manifest GetManifest();

    /// <summary>Which packs came with the game.</summary>
    StreamingAssetsMeta GetStreamingAssetsMeta();
}

/// <inheritdoc/>
public sealed class AssetsManifestProvider(string manifestHash) : IAssetsManifestProvider
{
    private static readonly Manifest Empty = new();

    private Manifest? _manifest;

    private CacheData Kept => new(AssetsUtils.MANIFEST_FILE_NAME, manifestHash, Device.ApplicationVersion);

    public string GetManifestHash() => manifestHash;

    public Manifest GetManifest() => (_manifest ??= ReadKept()) ?? Empty;

    public StreamingAssetsMeta GetStreamingAssetsMeta() => StreamingAssetsMeta.Read();

    /// <summary>Over when the list is there or can't be had.</summary>
    public Task Updating { get; set; } = Task.CompletedTask;

    /// <summary>Whether the list is there. It may be an empty one, which takes back what others replaced.</summary>
    public bool IsCached => !ReferenceEquals(GetManifest(), Empty);

    /// <summary>Keeps a list if it is the one that is wanted, and answers whether it is.</summary>
    public bool TryTake(byte[] data)
    {
        if (Parse(data) is not { } manifest)
            return false;
        _manifest = manifest;
        Guarded.Run(() => Kept.WriteAllText(Encoding.UTF8.GetString(data)));
        return true;
    }

    /// <summary>A list that somebody else answers for.</summary>
    public void Take(Manifest? manifest) => _manifest = manifest ?? _manifest;

    private Manifest? ReadKept()
    {
        if (manifestHash.Length == 0 || !Kept.IsExists())
            return null;
        try
        {
            return Parse(File.ReadAllBytes(Kept.FilePath));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"#Packs# The list can't be read: {exception.Message}");
            return null;
        }
    }

    private Manifest? Parse(byte[] data)
    {
        try
        {
            if (AssetsUtils.HashOf(new MemoryStream(data)) == manifestHash)
                return RecordJson.Read<Manifest>(Encoding.UTF8.GetString(data));
            Log.Error("#Packs# The list is another one than the configuration names, and isn't used");
        }
        catch (JsonException exception)
        {
            Log.Error($"#Packs# The list can't be read: {exception.Message}");
        }
        return null;
    }
}
