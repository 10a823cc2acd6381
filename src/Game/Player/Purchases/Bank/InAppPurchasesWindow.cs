using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Ads;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>The bank. Its first page is a choice that fits; the second has the rest behind it, and scrolls.</summary>
public sealed class InAppPurchasesWindow : DefaultShopWindow
{
    private const float SecondsToGrow = 0.2f;
    private const float SecondsBetweenLooks = 1;

    [Inject] private BankItemsProvider _bankItemsProvider = null!;
    [Inject] private IBankCapRedDot _redDot = null!;
    [Inject] private ILiveOpsActionLauncher _launcher = null!;
    [Inject] private IInAppPurchasesModule _purchases = null!;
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

    /// <summary>On upright screens the window is as tall as its first page, and as tall as it can be with the second.</summary>
    [Authored] private UIRotator _rotator = null!;
    [Authored] private float _slotHeight = 0;

    private InAppPurchasesWindowShowType _showType = InAppPurchasesWindowShowType.FirstPage;
    private float _emptyHeight;
    private List<string> _shownOffers = [];

    /// <summary>The player has opened the second page.</summary>
    public event Action? OnMorePackagesButtonClick;

    /// <summary>The player goes on to the window of an offer.</summary>
    public event Action? OnNavigateToOffer;

    /// <summary>A look at the notice board pays for one tile.</summary>
    public bool IsBankAdShown => _bankAd is { IsActive.CurrentValue: true };

    private int Slots => Math.Max(0, _slotsLimit - (IsBankAdShown ? 1 : 0));

    private IEnumerable<ShopFactoryData> BankAd => IsBankAdShown ? [new ShopFactoryData(new DataProvider(), _ads!.BankTile.Load()!)] : [];

    /// <summary>Everything, if it is so little that nobody has to look for more.</summary>
    public IReadOnlyList<PurchaseItemRuntimeData> GetFirstPageItems() => GetFirstPage().Items;

    public void OnInAppPackagePurchase(InAppPackagePurchaseSignal signal)
    {
        // An offer is sold once.
        if (signal.State == InAppPackagePurchaseState.Success && !TryCloseByAutoBuy() && signal.PurchaseItem.ActionGuid.Length > 0)
            ShowPage();
    }

    protected override void OnStart()
    {
        ShowOffers();
        GameTimer.Every(SecondsBetweenLooks, LookForOtherOffers, owner: this);
    }

    protected override SceneObject GetTemplate(DefaultShopItemRuntimeData item) =>
        ((PurchaseItemRuntimeData)item).InAppData?.CustomItemTemplate ?? base.GetTemplate(item);

    protected override IDataProvider GetItemDataContainer(DefaultShopItemRuntimeData item) => new DataProvider(
        item, ShopTransaction, _launcher.GetActionsOfType<BaseLiveOpsAction>().Find(action => action.Guid == ((PurchaseItemRuntimeData)item).ActionGuid),
        (Action)(() => OnNavigateToOffer?.Invoke()));

    private (IReadOnlyList<PurchaseItemRuntimeData> Items, bool HasMore) GetFirstPage()
    {
        // One slot is for the way to the second page.
        var slots = Math.Max(0, Slots - 1);
        var items = TrimUpToSlots(_bankItemsProvider.GetPurchaseItemsRuntimeDataForBankFirstPage(slots, _largerItemsLimit), slots, _largerItemsLimit);
        var all = WithAllOthers(items);
        return all.Sum(SlotsOf) <= Slots ? (all, false) : (items, true);
    }

    private IReadOnlyList<PurchaseItemRuntimeData> WithAllOthers(IReadOnlyList<PurchaseItemRuntimeData> items) =>
        [.. items.Concat(_bankItemsProvider.GetPurchaseItemsRuntimeDataForSecondPage()).DistinctBy(item => (item.OrvatItemId, item.ActionGuid))];

    /// <summary>Some come and go while the bank is open, as they do at midnight. Whoever is buying sees that afterwards.</summary>
    private void LookForOtherOffers()
    {
        if (!_purchases.IsInProgress && !_purchases.IsPurchaseRewardUiBlocking && !_bankItemsProvider.OfferGuids.SequenceEqual(_shownOffers))
            ShowOffers();
    }

    private void ShowOffers()
    {
        _redDot.OnBankOpened();
        if (_showType == InAppPurchasesWindowShowType.FirstPage)
        {
            var (items, hasMore) = GetFirstPage();
            LeaveEmpty(_slotHeight * Math.Max(0, Slots - (hasMore ? 1 : 0) - items.Sum(SlotsOf)));
        }
        ShowPage();
    }

    private void ShowPage()
    {
        _shownOffers = [.. _bankItemsProvider.OfferGuids];
        var (items, hasMore) = GetFirstPage();
        var isWhole = _showType == InAppPurchasesWindowShowType.More;
        _scrollRect.Enabled = isWhole;
        var tiles = GetShopFactoryData(items, 0, 0).ToList();
        var special = BankAd.Select(ad => (Place: _bankAdTopRightSlotIndex, Tile: ad));
        if (hasMore && !isWhole)
            special = special.Append((_showMoreItemsSlotIndex, new ShopFactoryData(new DataProvider((Action)OnMorePackagesButtonClicked), _showMoreItems)));
        foreach (var (place, tile) in special.OrderBy(tile => tile.Place))
            tiles.Insert(Math.Min(place, tiles.Count), tile);
        // Whatever was there stays where it is.
        if (isWhole)
            tiles.AddRange(GetShopFactoryData(WithAllOthers(items).Skip(items.Count), 0, 0));
        ShowItems(tiles);
    }

    private void LeaveEmpty(float height)
    {
        _rotator.GrowPortrait(_emptyHeight - height);
        _emptyHeight = height;
    }

    private void OnMorePackagesButtonClicked()
    {
        _showType = InAppPurchasesWindowShowType.More;
        new FloatTween(() => _emptyHeight, LeaveEmpty, 0, SecondsToGrow) { Target = this }.Play();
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
