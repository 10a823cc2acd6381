/*
 * Does the same for text assets: Parse hides the base one and returns this type.
 */
namespace Orvat.Framework.Assets;

public sealed class TextAssetReference : AssetReference<TextAsset>
{
    public static new TextAssetReference Parse(string id) => Parse<TextAssetReference>(id);
}
