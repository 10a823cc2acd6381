using Engine.UI;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <summary>Gives what the window around it asks for, and closes it.</summary>
public sealed class HotOfferInAppPurchaseItem : DynamicInAppPurchaseItem
{
    [Inject] private InAppPurchasesModule _purchases = null!;
    [Inject] private HotOffersResourcesProvider _resources = null!;

    /// <summary>Moves that come with each try of the level.</summary>
    [Authored] private Text? _extraMovesText = null;

    private IPurchasableByCrystalsView _shop = null!;

    public HotOffer Offer { get; private set; } = null!;

    // The window has nobody who would hear it.
    protected override bool NeedFireInAppPackagePurchaseSignal => false;

    protected override bool IsOnSale => base.IsOnSale && Offer.Action is not { IsFinished: true };

    public override void SetData(IDataProvider? dataProvider)
    {
        Offer = dataProvider!.GetData<HotOffer>()!;
        _shop = dataProvider.GetData<IPurchasableByCrystalsView>()!;
        base.SetData(dataProvider);
        if (_extraMovesText is not null)
            _extraMovesText.Value = $"+{Offer.ExtraMovesCount}";
    }

    protected override Task ShowPurchaseConfirmWindow(ITransaction[] transactions) => Offer.ExtraMovesCount > 0
        ? _purchases.ShowCustomPurchaseConfirmWindow(transactions, _resources.ExtraMovesPurchaseConfirmWindowViewReference, hidePreviousView: false, new DataProvider(Offer))
        : base.ShowPurchaseConfirmWindow(transactions);

    /// <summary>Where moves are sold, the level goes on, or the window stays.</summary>
    protected override async Task OnRequestPurchaseCompleted(ITransaction[]? transactions, bool isSuccess, Guid attempt)
    {
        await base.OnRequestPurchaseCompleted(transactions, isSuccess, attempt);
        if (isSuccess && !IsDestroyed && (_shop is not UskoMovesOverWindow movesOver || movesOver.TryBuyContinue(Offer.ExtraMovesCount)))
            _shop.TrySetViewResolvePromiseResult();
    }
}

/// <summary>Tells how many moves come with each try from now on.</summary>
public sealed class ExtraMovesPurchaseConfirmWindow : Component, IDataConsumer
{
    [Authored] private Text _amount = null!;

    public void SetData(IDataProvider? dataProvider) => _amount.Value = $"+{dataProvider!.GetData<HotOffer>()!.ExtraMovesCount}";
}
