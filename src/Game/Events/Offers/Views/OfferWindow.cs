using Engine.Reactive;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Counts down, and goes with the offer, but not before the player has seen what they got.</summary>
public sealed class OfferWindow : FrameworkBehaviour<InAppPurchasesModule>, IDataConsumer
{
    [Inject] private InAppPurchasesModule _purchases = null!;
    [Authored] private TimerCounter _timerCounter = null!;

    private BaseLiveOpsAction _action = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        _action = dataProvider!.GetData<BaseLiveOpsAction>()!;
        _timerCounter.Init(_action.Timer);
        _timerCounter.StartTimer();
    }

    protected override void OnStart() =>
        this.Watch(_ => _action.IsFinished && !_purchases.IsInProgress && !_purchases.IsPurchaseRewardUiBlocking).Where(isOver => isOver)
            .Subscribe(_ => SceneObject.RequireComponent<IView>().Hide()).AddTo(this);
}
