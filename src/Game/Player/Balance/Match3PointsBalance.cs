/*
 * Gives the bombs' points, all of them or one by id; an unknown id throws.
 */
using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class Match3PointsBalance : IBombBalancePart
{
    public IEnumerable<IBombBalanceItem> Items => BalanceMap.Values;

    public IBombBalanceItem GetBalanceItemById(int id) => BalanceMap.GetItem(id);
}
