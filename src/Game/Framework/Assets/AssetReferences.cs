namespace Orvat.Framework.Assets;

/// <summary>Names an asset of a kind by its id, without loading it.</summary>
public interface IAssetReference<T> : IAssetReference;

/// <summary>A reference as content writes it: the asset's id.</summary>
public class AssetReference<T> : IAssetReference<T>
{
    [Authored] private string _reference = "";

    public string AssetId => _reference;

    public static AssetReference<T> Parse(string id) => Parse<AssetReference<T>>(id);

    protected static TReference Parse<TReference>(string id) where TReference : AssetReference<T>, new() => new() { _reference = id };
}

public sealed class TemplateReference : AssetReference<SceneObject>
{
    /// <summary>The template, read when it is first wanted; none if nothing is named.</summary>
    public SceneObject? Load() => AssetId.Length == 0 ? null : Engine.Assets.Load<SceneObject>(AssetId);

    public static new TemplateReference Parse(string id) => Parse<TemplateReference>(id);
}

public sealed class TextAssetReference : AssetReference<TextAsset>
{
    public static new TextAssetReference Parse(string id) => Parse<TextAssetReference>(id);
}
