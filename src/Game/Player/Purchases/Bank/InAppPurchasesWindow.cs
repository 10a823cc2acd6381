using Engine.UI;
using Orvat.DeveVudodad.Ads;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>The bank. Its first page is a choice that fits; the second has everything, and scrolls.</summary>
public sealed class InAppPurchasesWindow : DefaultShopWindow
{
    [Inject] private BankItemsProvider _bankItemsProvider = null!;
    [Inject] private IBankCapRedDot _redDot = null!;
    [Inject] private ILiveOpsActionLauncher _launcher = null!;
    [Inject(Optional = true)] private IBankAd? _bankAd = null;
    [Inject(Optional = true)] private AdsResourcesProvider? _ads = null;

    [Authored] private ScrollView _scrollRect = null!;

    /// <summary>Of the first page.</summary>
    [Authored] private int _slotsLimit = 6;
    [Authored] private int _largerItemsLimit = 2;

    /// <summary>Leads to the second page.</summary>
    [Authored] private SceneObject _showMoreItems = null!;

    /// <summary>Places on the first page, from 0 on; behind all items if there are fewer.</summary>
    [Authored] private int _showMoreItemsSlotIndex = 6;
    [Authored] private int _bankAdTopRightSlotIndex = 5;

    /// <summary>On upright screens the window is as tall as its first page.</summary>
    [Authored] private UIRotator _rotator = null!;
    [Authored] private float _slotHeight = 0;

    private InAppPurchasesWindowShowType _showType = InAppPurchasesWindowShowType.FirstPage;

    /// <summary>The player has opened the second page.</summary>
    public event Action? OnMorePackagesButtonClick;

    /// <summary>The player goes on to the window of an offer.</summary>
    public event Action? OnNavigateToOffer;

    /// <summary>A look at the notice board pays for one tile.</summary>
    public bool IsBankAdShown => _bankAd is { IsActive.CurrentValue: true };

    /// <summary>One is for the way to the second page.</summary>
    private int FirstPageSlots => Math.Max(0, _slotsLimit - (IsBankAdShown ? 2 : 1));

    private IEnumerable<ShopFactoryData> BankAd => IsBankAdShown ? [new ShopFactoryData(new DataProvider(), _ads!.BankTile.Load()!)] : [];

    public IReadOnlyList<PurchaseItemRuntimeData> GetFirstPageItems() =>
        _bankItemsProvider.GetPurchaseItemsRuntimeDataForBankFirstPage(FirstPageSlots, _largerItemsLimit);

    public void OnInAppPackagePurchase(InAppPackagePurchaseSignal signal)
    {
        // An offer is sold once.
        if (signal.State == InAppPackagePurchaseState.Success && !TryCloseByAutoBuy() && signal.PurchaseItem.ActionGuid.Length > 0)
            ShowPage();
    }

    protected override void OnStart()
    {
        _redDot.OnBankOpened();
        _rotator.GrowPortrait(-_slotHeight * Math.Max(0, FirstPageSlots - GetFirstPageItems().Sum(SlotsOf)));
        ShowPage();
    }

    protected override SceneObject GetTemplate(DefaultShopItemRuntimeData item) =>
        ((PurchaseItemRuntimeData)item).InAppData?.CustomItemTemplate ?? base.GetTemplate(item);

    protected override IDataProvider GetItemDataContainer(DefaultShopItemRuntimeData item) => new DataProvider(
        item, ShopTransaction, _launcher.GetActionsOfType<BaseLiveOpsAction>().Find(action => action.Guid == ((PurchaseItemRuntimeData)item).ActionGuid),
        (Action)(() => OnNavigateToOffer?.Invoke()));

    private void ShowPage()
    {
        _scrollRect.Enabled = _showType == InAppPurchasesWindowShowType.More;
        if (_showType == InAppPurchasesWindowShowType.More)
        {
            ShowItems([.. GetShopFactoryData(_bankItemsProvider.GetPurchaseItemsRuntimeDataForSecondPage(), 0, 0), .. BankAd]);
            return;
        }
        var tiles = GetShopFactoryData(GetFirstPageItems(), FirstPageSlots, _largerItemsLimit).ToList();
        var more = new ShopFactoryData(new DataProvider((Action)OnMorePackagesButtonClicked), _showMoreItems);
        (int Place, ShopFactoryData Tile)[] special = [.. BankAd.Select(ad => (_bankAdTopRightSlotIndex, ad)), (_showMoreItemsSlotIndex, more)];
        foreach (var (place, tile) in special.OrderBy(tile => tile.Place))
            tiles.Insert(Math.Min(place, tiles.Count), tile);
        ShowItems(tiles);
    }

    private void OnMorePackagesButtonClicked()
    {
        _showType = InAppPurchasesWindowShowType.More;
        ShowPage();
        OnMorePackagesButtonClick?.Invoke();
    }
}

public enum InAppPurchasesWindowShowType
{
    FirstPage = 0,
    More = 1,
}

/// <summary>What becomes of an attempt to buy something in the bank.</summary>
/// <param name="Transactions">What the player has got; none for an attempt.</param>
public sealed record InAppPackagePurchaseSignal(
    PurchaseItemRuntimeData PurchaseItem, InAppPackagePurchaseState State, ITransaction[]? Transactions, Guid UniqueId);

public enum InAppPackagePurchaseState
{
    Attempt = 0,
    Success = 1,
    Fail = 2,
}
