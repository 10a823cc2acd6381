using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>A window full of things on sale. It closes by itself once whoever came for want of a token has enough of it.</summary>
public abstract class DefaultShopWindow : FrameworkBehaviour<ITokens>, IDataConsumer
{
    [Authored] private SceneObject _smallPackageItem = null!;

    /// <summary>For items that have something on top.</summary>
    [Authored] private SceneObject _largePackageItem = null!;
    [Authored] private ShopContentFactory _packageList = null!;

    private IViewResolvePromise? _viewResolvePromise;

    /// <summary>The shop has closed because the player has what they came for.</summary>
    public event Action? OnSuccessfulCloseByAutoBuy;

    protected IDataProvider? ExtraProvidedData { get; private set; }

    protected ShopTransaction? ShopTransaction { get; private set; }

    public virtual void SetData(IDataProvider? dataProvider)
    {
        ExtraProvidedData = dataProvider;
        ShopTransaction = dataProvider?.GetData<ShopTransaction>();
        _viewResolvePromise = dataProvider?.GetData<IViewResolvePromise>();
    }

    protected static int SlotsOf(DefaultShopItemRuntimeData item) => item.IsLargeItem ? 2 : 1;

    /// <summary>The first items that fit; a large one takes two slots.</summary>
    /// <param name="slotLimit">0 for no limit.</param>
    protected ShopFactoryData[] GetShopFactoryData(IEnumerable<DefaultShopItemRuntimeData> items, int slotLimit, int largerItemsLimit) =>
        [.. TrimUpToSlots(items, slotLimit, largerItemsLimit).Select(item => new ShopFactoryData(GetItemDataContainer(item), GetTemplate(item)))];

    /// <summary>
    /// Takes items away from the end. Large ones go while there are too many of them, but never for a single slot; so one slot more than there are may
    /// stay taken.
    /// </summary>
    /// <param name="slotLimit">0 for no limit.</param>
    protected static IReadOnlyList<T> TrimUpToSlots<T>(IEnumerable<T> items, int slotLimit, int largerItemsLimit) where T : DefaultShopItemRuntimeData
    {
        var shown = items.ToList();
        var excess = slotLimit > 0 ? shown.Sum(SlotsOf) - slotLimit : 0;
        while (excess > 0)
        {
            var areTooManyLarge = shown.Count(item => item.IsLargeItem) > largerItemsLimit;
            var index = shown.FindLastIndex(item => item.IsLargeItem ? excess >= 2 : !areTooManyLarge);
            if (index < 0)
                break;
            excess -= SlotsOf(shown[index]);
            shown.RemoveAt(index);
        }
        return shown;
    }

    protected void ShowItems(IReadOnlyList<ShopFactoryData> items) => _packageList.SetData(items);

    protected virtual IDataProvider GetItemDataContainer(DefaultShopItemRuntimeData item) => new DataProvider(item, ShopTransaction);

    protected virtual SceneObject GetTemplate(DefaultShopItemRuntimeData item) => item.Addons.Length > 0 ? _largePackageItem : _smallPackageItem;

    /// <summary>After each purchase.</summary>
    protected bool TryCloseByAutoBuy()
    {
        if (ShopTransaction?.TryComplete() != true || _viewResolvePromise?.TrySetResult() != true)
            return false;
        OnSuccessfulCloseByAutoBuy?.Invoke();
        return true;
    }
}

/// <summary>Something on sale, with the template that shows it.</summary>
public sealed record ShopFactoryData(IDataProvider ItemData, SceneObject Template);
