using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>Fills its rectangle with things on sale, each in a template of its own.</summary>
public class ShopContentFactory : Component
{
    // That of the window, whose signals the items fire.
    [Inject] private IInstantiator _instantiator = null!;

    public Component[] Items { get; private set; } = [];

    /// <summary>An empty list leaves what there is.</summary>
    public virtual void SetData(IReadOnlyList<ShopFactoryData> data)
    {
        if (data.Count == 0)
            return;
        foreach (var item in Items)
            item.OrNone()?.SceneObject.Destroy();
        Items = [.. data.Select(CreateItem)];
    }

    private Component CreateItem(ShopFactoryData data)
    {
        var item = _instantiator.Create(data.Template, SceneObject);
        var consumers = item.GetComponents<IDataConsumer>();
        foreach (var consumer in consumers)
            consumer.SetData(data.ItemData);
        return consumers.OfType<Component>().FirstOrDefault() ?? item.Transform;
    }
}
