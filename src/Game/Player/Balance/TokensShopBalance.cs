/*
 * Lists the shop's item ids and gives an item by id; an unknown one throws.
 */
using Orvat.DeveVudodad.Tokens.Shop.Impl;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class TokensShopBalance : ITokensShopBalance
{
    public IEnumerable<int> Ids => BalanceMap.Keys;

    public ITokensShopBalanceItem GetBalanceItemById(int id) => BalanceMap.GetItem(id);
}
