using Engine.UI;
using Orvat.DeveVudodad.HotOffers;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Sells the gold track. Whoever has taken it sees the locks spring open.</summary>
public sealed class BattlePassInAppPurchaseItem : ActionPurchaseItem
{
    [Inject] private InAppPurchasesModule _purchases = null!;

    /// <summary>Closes behind the purchase, if this is not the row itself.</summary>
    [Authored] private SceneObject? _windowToClose = null;

    /// <summary>A tile among others, that makes room then.</summary>
    [Authored] private bool _isInBank = false;

    /// <summary>Seen during a sale, with the price that the gold track usually has.</summary>
    [Authored] private SceneObject? _uwpDiscountPriceRoot = null;
    [Authored] private Text? _uwpListPriceText = null;

    private IPurchasableByCrystalsView? _shop;

    protected override bool IsOnSale => base.IsOnSale && BattlePass is { IsPurchased: false, IsTimerFinished: false };

    // The pass's own windows have nobody who would hear it.
    protected override bool NeedFireInAppPackagePurchaseSignal => _isInBank;

    private BattlePassAction BattlePass => (BattlePassAction)Action;

    public override void SetData(IDataProvider? dataProvider)
    {
        base.SetData(dataProvider);
        _shop = dataProvider!.GetData<IPurchasableByCrystalsView>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        // A sale begins when the store says so, and ends by the clock.
        GameTimer.Every(1, SetBuyButtonPriceText, owner: this);
    }

    protected override void SetBuyButtonPriceText()
    {
        base.SetBuyButtonPriceText();
        ApplySalePrice(Store.HasActiveSalePrice(PurchaseItemRuntime, out var originalPrice) ? originalPrice : null);
    }

    protected override Task ShowPurchaseConfirmWindow(ITransaction[] transactions) =>
        _purchases.ShowCustomPurchaseConfirmWindow(transactions, BattlePass.GetRewardWindow(), hidePreviousView: false, new DataProvider(BattlePass));

    protected override async Task OnRequestPurchaseCompleted(ITransaction[]? transactions, bool isSuccess, Guid attempt)
    {
        await base.OnRequestPurchaseCompleted(transactions, isSuccess, attempt);
        if (!isSuccess)
            return;
        _windowToClose.OrNone()?.RequireComponent<IView>().Hide();
        // All lives are back.
        _shop?.TrySetViewResolvePromiseResult();
        BattlePass.ShowUnlockGoldRewardsAsync(_isInBank).Forget();
    }

    private void ApplySalePrice(string? originalPrice)
    {
        _uwpDiscountPriceRoot?.SetActive(originalPrice is not null);
        _uwpListPriceText?.Value = FormatPrice(originalPrice ?? "");
    }
}
