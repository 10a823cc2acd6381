/*
 * Stands in for ITokens without keeping any state. Transactions only carry back the id and value
 * they were given, and the Life check is true although GetTokenById returns null for it too.
 */
using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>A player who owns nothing but always has a life.</summary>
public sealed class MockTokens : ITokens
{
    public IToken? GetTokenById(int tokenId) => null;

    public bool IsTokenExistAndPositiveAmount(int tokenId) => tokenId == (int)TokenId.Life;

    public ITransaction CreateTransaction(
        int tokenId, int value, string from, bool isPendingTransaction, string hardSpendEntityType, string fromDetails) => new Nothing(tokenId, value);

    /// <summary>
    /// The data provider is ignored, so a completion callback inside it isn't run; callers that
    /// wait for one get no answer here.
    /// </summary>
    public void CarryOut(ITransaction transaction, IDataProvider? dataProvider)
    {
    }

    public void CarryOut(IReadOnlyList<ITransaction> transactions, IDataProvider? dataProvider)
    {
    }

    public Task ShowShopWindowByTokenId(int tokenId, IDataProvider? extraData, string shopWindowAnalyticsName) => Task.CompletedTask;

    private sealed record Nothing(int TokenId, int Value) : ITransaction;
}
