using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Marks the icon while the store sells the gold track for less.</summary>
public sealed class BattlePassUwpSaleHudIconsRoot : FrameworkBehaviour<StoreListener>
{
    [Inject] private StoreListener _storeListener = null!;

    [Authored] private SceneObject _saleIconsRoot = null!;
    [Authored] private LiveOpsActionView _liveOpsActionView = null!;

    private BattlePassAction? _battlePassAction;

    protected override void OnStart()
    {
        SubscribeBattlePassEvents();
        Refresh();
        // A sale begins when the store says so, and ends by the clock.
        GameTimer.Every(1, Refresh, owner: this);
    }

    protected override void OnDestroy() => _battlePassAction?.OnPurchaseConfirmEvent -= Refresh;

    private void SubscribeBattlePassEvents()
    {
        _battlePassAction = _liveOpsActionView.Action as BattlePassAction;
        _battlePassAction?.OnPurchaseConfirmEvent += Refresh;
    }

    private void Refresh() => _saleIconsRoot.SetActive(
        _battlePassAction is { IsPurchased: false, IsTimerFinished: false } pass
        && _storeListener.HasActiveSalePrice(pass.GetItem(), out _));
}
