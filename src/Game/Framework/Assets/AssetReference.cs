namespace Orvat.Framework.Assets;

/// <summary>A reference as content writes it: the asset's id.</summary>
public class AssetReference<T> : IAssetReference<T>
{
    [Authored] private string _reference = "";

    public string AssetId => _reference;

    public static AssetReference<T> Parse(string id) => Parse<AssetReference<T>>(id);

    protected static TReference Parse<TReference>(string id) where TReference : AssetReference<T>, new() => new() { _reference = id };
}
