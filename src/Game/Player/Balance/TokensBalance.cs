/*
 * Lists the tokens' ids and gives a token's balance by id, throwing on an unknown one.
 */
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class TokensBalance : ITokensBalancePart
{
    public IEnumerable<int> Ids => BalanceMap.Keys;

    public ITokensBalanceItem GetBalanceItemById(int id) => BalanceMap.GetItem(id);
}

public partial class TokensBalanceItem : ITokensBalanceItem
{
    /// <summary>
    /// The message's MaxValue serves as the default limit.
    /// </summary>
    int ITokensBalanceItem.DefaultMaxValue => MaxValue;
}
