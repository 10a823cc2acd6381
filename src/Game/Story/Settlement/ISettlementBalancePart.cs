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

/// <summary>What is to be built in one settlement level.</summary>
public interface ISettlementLevelBalanceItem
{
    IReadOnlyList<IUpgradeBuildingBalance>? UpgradeBuildingBalanceItems { get; }

    /// <summary>Saved games hold it, and a level begins anew when it differs.</summary>
    int GetSignificantHashCode();
}

public interface IUpgradeBuildingBalance : ISettlementBuilding
{
    int Price { get; }

    int ProgressValue { get; }

    /// <summary>True for the entry that is no building but the end of all there is to build.</summary>
    bool IsEndProgressBuilding { get; }

    /// <summary>Of all that a player would notice; the progress is not part of it.</summary>
    int GetSignificantHashCode();

    bool IsBuildingEqual(int id, int stateId);
}
