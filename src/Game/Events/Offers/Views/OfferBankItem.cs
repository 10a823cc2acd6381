using Engine.Reactive;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>An offer in the bank that is taken in its own window. It leads there, and goes with the offer.</summary>
public sealed class OfferBankItem : ActionPurchaseItem
{
    [Authored] private string _from = "gold_bank";
    [Authored] private string? _targetType = null;

    private Action? _onNavigate;

    // One may look at any time.
    protected override bool IsOnSale => !Action.IsFinished;

    public override void SetData(IDataProvider? dataProvider)
    {
        base.SetData(dataProvider);
        _onNavigate = dataProvider?.GetData<Action>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        this.Watch(_ => Action.IsFinished).Where(isOver => isOver).Subscribe(_ => SceneObject.SetActive(false)).AddTo(this);
    }

    protected override void SetBuyButtonPriceText()
    {
    }

    protected override void OnButtonClick()
    {
        _onNavigate?.Invoke();
        Action.ShowWindowAsync(
            new OfferWindowAnalyticsData(_from, _targetType), needWaitForViewStackRelease: false, hidePreviousView: true, LayersId.Main).Forget();
    }
}
