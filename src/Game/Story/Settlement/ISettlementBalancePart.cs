using Orvat.Framework.Balance;

namespace Orvat.HollinOfUsko.Settlement;

public interface ISettlementBalancePart : IBalancePart
{
    /// <summary>The number of settlement levels, which count from 0.</summary>
    int MaxSettlementLevel { get; }

    /// <summary>How many buildings are offered at once.</summary>
    int MaxAvailableBuildings { get; }

    /// <summary>None beyond the last level.</summary>
    ISettlementLevelBalanceItem? GetLevelBalanceItemById(int level);
}
