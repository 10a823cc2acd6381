using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Shows what the player has got.</summary>
public class InAppPurchaseConfirmWindow : FrameworkBehaviour<ITokens>, IDataConsumer
{
    [Inject] private IInstantiator _instantiator = null!;
    [Authored] private Transform _itemsContainer = null!;
    [Authored] private SceneObject _itemTemplate = null!;

    public virtual void SetData(IDataProvider? dataProvider)
    {
        IEnumerable<ITokensShopItemData>? tokens = dataProvider?.GetData<PurchaseData>() is { } purchase
            ? purchase.Transactions.Select(transaction => new TokenAmountById(transaction.TokenId, transaction.Value))
            : TokenItems.Find(dataProvider);
        if (tokens is not null)
            TokenItems.Create(tokens, _itemTemplate, _itemsContainer, _instantiator);
    }
}
