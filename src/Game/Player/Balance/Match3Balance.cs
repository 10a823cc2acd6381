/*
 * Fits the match-3 messages to the interfaces that the levels use. Boosters and bombs are looked
 * up strictly, so an unknown id throws, while extra moves fall back to the entry with the highest
 * id.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class Match3BoosterBalance : IBoosterBalancePart
{
    public IBoosterBalanceItem GetBalanceItemById(int boosterId) => BalanceMap.GetItem(boosterId);

    public IReadOnlyDictionary<int, BoosterBalanceItem> GetBalanceMap() => BalanceMap.AsReadOnly();
}

public partial class BoosterBalanceItem : IBoosterBalanceItem;

public partial class Match3PointsBalance : IBombBalancePart
{
    public IEnumerable<IBombBalanceItem> Items => BalanceMap.Values;

    public IBombBalanceItem GetBalanceItemById(int id) => BalanceMap.GetItem(id);
}

public partial class BombBalanceItem : IBombBalanceItem;

public partial class Match3RewardsBalance : IMatch3RewardsBalancePart;

public partial class Match3ExtraMovesBalance : IMatch3ExtraMovesBalancePart
{
    public IMovePurchaseData GetBalanceItemById(int prolongationId)
    {
        if (BalanceMap.TryGetValue(prolongationId, out var item))
            return item;
        // With entries 1, 2 and 3, asking for 7 gives 3, so the player can go on buying moves past
        // the end of the list. In an empty map the maximum is the asked id itself, and GetItem
        // below throws.
        var last = BalanceMap.Keys.DefaultIfEmpty(prolongationId).Max();
        Log.Warning($"#ExtraMoveBalance#[{prolongationId}] isn't found config for continue game. Changed to: [{last}]");
        return BalanceMap.GetItem(last);
    }
}

public partial class Match3ExtraMovesItem : IMovePurchaseData
{
    /// <summary>
    /// Explicit, because the message has a property of the same name with its own element type.
    /// </summary>
    IEnumerable<IExtraBonusData> IMovePurchaseData.AdditiveProducts => AdditiveProducts;
}

public partial class Match3ExtraMovesReward : IExtraBonusData;
