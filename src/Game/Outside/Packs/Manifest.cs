using Newtonsoft.Json;

namespace Orvat.Framework.Assets.Impl;

/// <summary>The list of all packs, as a server has it. Members are named as in its JSON.</summary>
public sealed record Manifest
{
    public IReadOnlyList<BundleInfo> bundles { get; init; } = [];
}

/// <summary>One pack of the list.</summary>
public sealed record BundleInfo
{
    /// <summary>Also its file's.</summary>
    public string name { get; init; } = "";

    /// <summary>The ids of what is in it.</summary>
    public IReadOnlyList<string> assets { get; init; } = [];

    /// <summary>Packs that must be there as well.</summary>
    public IReadOnlyList<string> dependency { get; init; } = [];

    /// <summary>The MD5 of its file, in small letters: its version.</summary>
    public string hash { get; init; } = "";

    /// <summary>Of its file, in bytes.</summary>
    public long size { get; init; }

    /// <summary>Of the game for which it was made.</summary>
    public string version { get; init; } = "";
}

/// <summary>What came with the game: its own content, as packs that newer ones may replace.</summary>
public sealed record StreamingAssetsMeta
{
    public IReadOnlyList<StreamingAssetMetaData> _data { get; init; } = [];

    /// <summary>Empty where the content has no such list.</summary>
    public static StreamingAssetsMeta Read()
    {
        try
        {
            return RecordJson.Read<StreamingAssetsMeta>(File.ReadAllText(Path.Combine(AssetsUtils.AssetBundleLocalSource, AssetsUtils.ASSETS_META_FILE_NAME)));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"#Packs# Nobody knows what came with the game: {exception.Message}");
            return new StreamingAssetsMeta();
        }
    }

    /// <summary>None if there is no such pack.</summary>
    public StreamingAssetMetaData? Find(string name) =>
        _data.FirstOrDefault(data => data.assetType == StreamingAssetType.Bundle && data.fileName == name && data.hash.Length > 0);
}

/// <summary>One pack that came with the game.</summary>
public sealed record StreamingAssetMetaData
{
    public StreamingAssetType assetType { get; init; }

    public string fileName { get; init; } = "";

    public string hash { get; init; } = "";
}

public enum StreamingAssetType
{
    Bundle = 0,

    /// <summary>No pack, but another file.</summary>
    Json = 1,
}
