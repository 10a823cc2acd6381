using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>The shops that take money, their windows, and what is sold there.</summary>
public sealed class InAppPurchasesResourcesProvider : DataAsset
{
    [Authored] private int _layerId = (int)LayersId.Windows;
    [Authored] private IdMap<InAppShopId, AssetReference<SceneObject>> _shopWindows = new();
    [Authored] private IdMap<TokenId, InAppShopId> _defaultTokenWindows = new();

    /// <summary>What has no look here is not sold.</summary>
    [Authored] private IdMap<InAppItemId, InAppData> _inapps = new();
    [Authored] private AssetReference<SceneObject> _purchaseConfirmWindowReference = new();
    [Authored] private AssetReference<SceneObject> _storeWindow = new();
    [Authored] private AssetReference<SceneObject> _storeTroubleWindow = new();
    [Authored] private AssetReference<SceneObject> _storeIsNotInitializedWindow = new();
    [Authored] private AssetReference<SceneObject> _unavailablePurchaseWindow = new();
    [Authored] private AssetReference<SceneObject> _purchaseInProgressWindow = new();
    [Authored] private TemplateReference _waitingScreen = new();
    [Authored] private TemplateReference _takenPackHint = new();
    [Authored] private AssetReference<BankContentConfigsProvider> _bankContentConfigsProvider = new();

    private readonly List<PurchaseItemRuntimeData> _liveOpsActionShopItems = [];

    public int ShopWindowLayerId => _layerId;

    public IAssetReference<SceneObject> PurchaseConfirmWindow => _purchaseConfirmWindowReference;

    /// <summary>Of the store that stands in where the platform has none.</summary>
    public IAssetReference<SceneObject> StoreWindow => _storeWindow;

    /// <summary>Says that it sold nothing, because the purchase could not be written down.</summary>
    public IAssetReference<SceneObject> StoreTroubleWindow => _storeTroubleWindow;

    public IAssetReference<SceneObject> StoreIsNotInitializedWindow => _storeIsNotInitializedWindow;

    public IAssetReference<SceneObject> UnavailablePurchaseWindow => _unavailablePurchaseWindow;

    public IAssetReference<SceneObject> PurchaseInProgressWindow => _purchaseInProgressWindow;

    /// <summary>Covers the game until a store that asks elsewhere has answered.</summary>
    public TemplateReference WaitingScreen => _waitingScreen;

    /// <summary>Answers for a button that sells nothing more today.</summary>
    public TemplateReference TakenPackHint => _takenPackHint;

    public IAssetReference<BankContentConfigsProvider> BankContentConfigsProviderReference => _bankContentConfigsProvider;

    public IReadOnlyList<PurchaseItemRuntimeData> InitializedShopItemsData { get; private set; } = [];

    public IAssetReference<SceneObject> GetShopWindow(int shopId) => _shopWindows[(InAppShopId)shopId];

    /// <summary>-1 for a token that no shop sells.</summary>
    public int GetDefaultShopIdToken(int tokenId) => _defaultTokenWindows.TryGetValue((TokenId)tokenId, out var shop) ? (int)shop : -1;

    public void InitializeItems(IPurchasesBalance shopBalance) => InitializedShopItemsData =
    [
        .. shopBalance.Ids.Where(id => _inapps.ContainsKey((InAppItemId)id))
            .Select(id => new PurchaseItemRuntimeData(shopBalance.GetBalanceItemById(id), _inapps[(InAppItemId)id])),
    ];

    /// <summary>Takes the place of an older one with the same id.</summary>
    public void SetLiveOpsActionShopItem(PurchaseItemRuntimeData item)
    {
        _liveOpsActionShopItems.RemoveAll(other => other.OrvatItemId == item.OrvatItemId);
        _liveOpsActionShopItems.Add(item);
    }

    public bool TryGetAvailablePurchaseItem(string productId, [NotNullWhen(true)] out PurchaseItemRuntimeData? item)
    {
        item = InitializedShopItemsData.Concat(_liveOpsActionShopItems).FirstOrDefault(item => item.OrvatItemId == productId);
        return item is not null;
    }
}
