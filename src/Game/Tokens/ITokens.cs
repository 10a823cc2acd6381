using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>Everything that the player owns by number: coins, lives, boosters.</summary>
public interface ITokens : IModule
{
    IToken? GetTokenById(int tokenId);

    bool IsTokenExistAndPositiveAmount(int tokenId);

    /// <summary>Changes the amount at once, or later if it is pending. Each transaction has to be carried out too.</summary>
    ITransaction CreateTransaction(int tokenId, int value, string from, bool isPendingTransaction, string hardSpendEntityType, string fromDetails);

    /// <summary>Lets the counters follow.</summary>
    void CarryOut(ITransaction transaction, IDataProvider? dataProvider);

    void CarryOut(IReadOnlyList<ITransaction> transactions, IDataProvider? dataProvider);

    /// <summary>Until the shop is closed.</summary>
    Task ShowShopWindowByTokenId(int tokenId, IDataProvider? extraData, string shopWindowAnalyticsName);
}
