using Engine.Reactive;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Shows all bundles, also those that the player has taken. It goes with the offer, but not before the player has seen what they got.</summary>
public sealed class VorqOfferWindow : FrameworkBehaviour<InAppPurchasesModule>, IDataConsumer
{
    public const string ANALYTICS_FROM = "dlg_offer";

    [Inject] private InAppPurchasesModule _purchases = null!;

    [Authored] private ShopContentFactory _container = null!;
    [Authored] private TimerCounter _timerCounter = null!;
    [Authored] private SceneObject _card = null!;

    private VorqOfferAction _action = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        _action = dataProvider!.GetData<VorqOfferAction>()!;
        _timerCounter.Init(_action.Timer);
        _timerCounter.StartTimer();
    }

    protected override void OnStart()
    {
        _container.SetData([.. _action.GetItems().Select(item => new ShopFactoryData(new DataProvider(item, _action, ANALYTICS_FROM), _card))]);
        this.Watch(_ => _action.IsFinished && !_purchases.IsInProgress && !_purchases.IsPurchaseRewardUiBlocking).Where(isOver => isOver)
            .Subscribe(_ => SceneObject.RequireComponent<IView>().Hide()).AddTo(this);
    }
}
