using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>What the game's own server needs to know of the island.</summary>
public sealed class NakamaResourcesProvider : DataAsset
{
    [Authored] private AssetReference<TextAsset> _neighbours = new();
    [Authored] private AssetReference<TextAsset> _gifts = new();

    public IAssetReference<TextAsset> Neighbours => _neighbours;

    public IAssetReference<TextAsset> Gifts => _gifts;
}
