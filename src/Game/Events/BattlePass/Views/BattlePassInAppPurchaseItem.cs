using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Sells the gold track. Whoever has taken it sees what it has opened.</summary>
public sealed class BattlePassInAppPurchaseItem : BaseInAppPurchaseItem
{
    /// <summary>Closes behind the purchase, if this is not the row itself.</summary>
    [Authored] private SceneObject? _windowToClose = null;

    private BattlePassAction _battlePassAction = null!;

    protected override bool IsOnSale => base.IsOnSale && _battlePassAction is { IsPurchased: false, IsTimerFinished: false };

    // The pass's own windows have nobody who would hear it; in the bank it is a tile like others.
    protected override bool NeedFireInAppPackagePurchaseSignal => false;

    public override void SetData(IDataProvider? dataProvider)
    {
        _battlePassAction = dataProvider!.GetData<BattlePassAction>()!;
        base.SetData(dataProvider);
    }

    protected override async Task OnRequestPurchaseCompleted(ITransaction[]? transactions, bool isSuccess, Guid attempt)
    {
        await base.OnRequestPurchaseCompleted(transactions, isSuccess, attempt);
        if (!isSuccess || IsDestroyed || _windowToClose is null)
            return;
        _windowToClose.RequireComponent<IView>().Hide();
        // Where the row is open already, nothing comes of it.
        _battlePassAction.ShowBattlePassDialog(new OfferWindowAnalyticsData("button", "button")).Forget();
    }
}
