using Engine;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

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

    public bool IsTokenExistAndPositiveAmount(int tokenId) => GetTokenById(tokenId) is { Amount.CurrentValue: > 0 };

    public ITransaction CreateTransaction(
        int tokenId, int value, string from, bool isPendingTransaction, string hardSpendEntityType, string fromDetails) => throw new NotSupportedException();

    public void CarryOut(ITransaction transaction, IDataProvider? dataProvider) => throw new NotSupportedException();

    public void CarryOut(IReadOnlyList<ITransaction> transactions, IDataProvider? dataProvider) => throw new NotSupportedException();

    public Task ShowShopWindowByTokenId(int tokenId, IDataProvider? extraData, string shopWindowAnalyticsName) => Task.CompletedTask;
}
