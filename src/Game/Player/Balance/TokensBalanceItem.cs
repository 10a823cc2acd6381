/*
 * Gives the message's MaxValue as the token's default limit.
 */
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class TokensBalanceItem : ITokensBalanceItem
{
    int ITokensBalanceItem.DefaultMaxValue => MaxValue;
}
