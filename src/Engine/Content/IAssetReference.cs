namespace Engine;

/// <summary>A field that names an asset without loading it. Content with an unknown id is refused all the same.</summary>
public interface IAssetReference
{
    string AssetId { get; }
}
