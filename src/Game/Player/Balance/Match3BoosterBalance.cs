/*
 * Gives boosters by id, where an unknown id throws, or the whole map for reading only.
 */
using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class Match3BoosterBalance : IBoosterBalancePart
{
    public IBoosterBalanceItem GetBalanceItemById(int boosterId) => BalanceMap.GetItem(boosterId);

    public IReadOnlyDictionary<int, BoosterBalanceItem> GetBalanceMap() => BalanceMap.AsReadOnly();
}
