using Engine;
using Orvat.DeveVudodad.Tokens;

namespace Gallery.Windows;

/// <summary>A player with some coins, lives and crystals.</summary>
public sealed class Purse : ITokens
{
    private readonly Coins[] _tokens =
    [
        new(TokenId.Coin, 12450, "ui/icons/coin"),
        new(TokenId.Life, 4, "ui/icons/heart"),
        new(TokenId.Crystal, 35, "ui/icons/crystal"),
        new(TokenId.Stars, 3, "ui/icons/star"),
    ];

    public IToken? GetTokenById(int tokenId) => Array.Find(_tokens, token => token.Id == tokenId);
}
