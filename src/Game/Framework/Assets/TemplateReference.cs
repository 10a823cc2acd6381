/*
 * Gives scene object references their own type, with a Parse that hides the base one to return it.
 */
namespace Orvat.Framework.Assets;

public sealed class TemplateReference : AssetReference<SceneObject>
{
    public static new TemplateReference Parse(string id) => Parse<TemplateReference>(id);
}
