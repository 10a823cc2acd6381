using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Shows what the player has got.</summary>
public sealed class InAppPurchaseConfirmWindow : FrameworkBehaviour<ITokens>, IDataConsumer
{
    [Inject] private IInstantiator _instantiator = null!;
    [Authored] private Transform _itemsContainer = null!;
    [Authored] private SceneObject _itemTemplate = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<PurchaseData>() is { } purchase)
            TokenItems.Create(
                purchase.Transactions.Select(transaction => new TokenAmountById(transaction.TokenId, transaction.Value)), _itemTemplate, _itemsContainer, _instantiator);
    }
}
