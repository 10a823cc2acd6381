using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Shows each bundle, and sells it where it costs less than all of them.</summary>
public sealed class ThreeInOneWindow : FrameworkBehaviour<StoreListener>, IDataConsumer
{
    [Inject] private StoreListener _store = null!;

    /// <summary>In their order.</summary>
    [Authored] private List<OfferPurchaseItem> _purchaseItems = [];
    [Authored] private OfferPurchaseItem _buyAllPurchaseItem = null!;
    [Authored] private List<SceneObject> _singleButtons = [];

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider!.GetData<ThreeInOneAction>()!.GetItems() is not [.. { Length: ThreeInOneAction.DialogSlotsCount } slots, var all])
            return;
        foreach (var (view, item) in _purchaseItems.Zip(slots))
            view.SetData(new DataProvider(dataProvider, item));
        _buyAllPurchaseItem.SetData(new DataProvider(dataProvider, all));
        foreach (var (button, item) in _singleButtons.Zip(slots))
            button.SetActive(_store.FindProduct(item.OrvatItemId)?.Price < _store.FindProduct(all.OrvatItemId)?.Price);
    }
}
