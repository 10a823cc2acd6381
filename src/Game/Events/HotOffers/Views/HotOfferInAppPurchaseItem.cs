using Engine.UI;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <summary>Gives what the window around it asks for, and closes it.</summary>
public sealed class HotOfferInAppPurchaseItem : DynamicInAppPurchaseItem
{
    /// <summary>Moves that come with each try of the level.</summary>
    [Authored] private Text? _extraMovesText = null;

    private HotOffer _offer = null!;
    private IPurchasableByCrystalsView _shop = null!;

    // The window has nobody who would hear it.
    protected override bool NeedFireInAppPackagePurchaseSignal => false;

    public override void SetData(IDataProvider? dataProvider)
    {
        base.SetData(dataProvider);
        _offer = dataProvider!.GetData<HotOffer>()!;
        _shop = dataProvider.GetData<IPurchasableByCrystalsView>()!;
        if (_extraMovesText is not null)
            _extraMovesText.Value = $"+{_offer.Bundle.ExtraMovesCount}";
    }

    protected override async Task OnRequestPurchaseCompleted(ITransaction[]? transactions, bool isSuccess, Guid attempt)
    {
        await base.OnRequestPurchaseCompleted(transactions, isSuccess, attempt);
        if (!isSuccess || IsDestroyed)
            return;
        if (_shop is not UskoMovesOverWindow movesOver || movesOver.TryBuyContinue(_offer.Bundle.ExtraMovesCount))
            _shop.TrySetViewResolvePromiseResult();
    }
}
