using Orvat.DeveVudodad.Purchases;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>Knows where a token is sold, for whoever has too little to pay with: coins for crystals, crystals in the bank if there is one.</summary>
public sealed class TokenSellers(ITokens tokens, IInAppPurchasesModule? purchases = null)
{
    /// <summary>Whether a press on a price that the player can't pay leads anywhere.</summary>
    public bool AreThere(int tokenId) => (TokenId)tokenId switch
    {
        TokenId.Coin => tokens.GetDefaultShopIdToken(tokenId) >= 0,
        TokenId.Crystal => purchases?.GetDefaultShopIdToken(tokenId) >= 0,
        _ => false,
    };

    /// <summary>Until the shop is closed, by the player or because they have enough.</summary>
    /// <param name="data">What the player wants to buy, for the shop's window.</param>
    public Task Show(int tokenId, Func<bool> hasEnough, params object?[] data)
    {
        if (!AreThere(tokenId))
            return Task.CompletedTask;
        var window = new DataProvider([new ShopTransaction(hasEnough), .. data]);
        return tokenId == (int)TokenId.Crystal
            ? purchases!.ShowShopWindowByTokenId(tokenId, window)
            : tokens.ShowShopWindowByTokenId(tokenId, window, "");
    }
}
