/*
 * Finds a booster's unlock stage and its free-on-unlock flag by booster id.
 */
using Orvat.Framework.Balance;

namespace Orvat.DeveVudodad.Match3.Impl;

public interface IBoosterBalancePart : IBalancePart
{
    IBoosterBalanceItem GetBalanceItemById(int boosterId);
}
