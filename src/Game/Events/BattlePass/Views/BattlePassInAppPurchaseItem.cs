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
    /// <summary>Closes behind the purchase, if this is not the row itself.</summary>
    [Authored] private SceneObject? _windowToClose = null;

    /// <summary>A tile among others, that makes room then.</summary>
    [Authored] private bool _isInBank = false;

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
}
