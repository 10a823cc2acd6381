/*
 * Finds the first of its authored entries whose item has the given name, passing over entries
 * without an item, and returns a component of the template or of a new instance.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A part of the catalogue.</summary>
public sealed class ContentConfigPart : DataAsset
{
    [Authored] public List<Content.Item> contentItems = [];

    public T? GetItemByName<T>(string itemName) where T : class => Find(itemName)?.Create().GetComponent<T>();

    public T? GetItemByNameWithoutInstance<T>(string itemName) where T : class => Find(itemName)?.GetComponent<T>();

    private SceneObject? Find(string name) => contentItems.Find(entry => entry.item?.Name == name)?.item;
}
