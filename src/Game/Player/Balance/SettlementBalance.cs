using Orvat.HollinOfUsko.Settlement;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class SettlementBalance : ISettlementBalancePart
{
    public int MaxSettlementLevel => SettlementLevelBalanceItems.Count;

    public ISettlementLevelBalanceItem? GetLevelBalanceItemById(int level)
    {
        if (SettlementLevelBalanceItems.TryGetValue(level, out var item))
            return item;
        return level >= MaxSettlementLevel
            ? null
            : throw new KeyNotFoundException($"Settlement Level Balance Item item id:\"{level}\" not found!");
    }
}
