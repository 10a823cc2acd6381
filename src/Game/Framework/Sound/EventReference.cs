using System.Security.Cryptography;
using System.Text;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Names a sound event: content by the asset's id, code by the 128 bits derived from it. An empty one means no event.</summary>
public readonly record struct EventReference : IAssetReference
{
    private readonly string? _assetId;

    private EventReference(string assetId)
    {
        _assetId = assetId;
        Guid = GuidOf(assetId);
    }

    public string AssetId => _assetId ?? "";

    public Guid Guid { get; }

    public static EventReference Parse(string assetId) => assetId.Length == 0 ? default : new EventReference(assetId);

    /// <summary>The same on every machine, so that it can be stored.</summary>
    public static Guid GuidOf(string assetId) => new(SHA256.HashData(Encoding.UTF8.GetBytes(assetId)).AsSpan(0, 16));
}
