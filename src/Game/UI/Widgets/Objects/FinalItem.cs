namespace Orvat.DeveVudodad.Collections;

/// <summary>The last item of a collection. Its content is seen once the collection is complete.</summary>
public sealed class FinalItem : Component
{
    [Authored] private int _collectionId = 0;
    [Authored] private Transform _itemContainer = null!;

    public int CollectionId => _collectionId;

    public void SetCollectionItemCompleted(bool isCompleted = true) => _itemContainer.SceneObject.SetActive(isCompleted);
}
