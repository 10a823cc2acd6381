/*
 * Answers what each settlement level asks to be built. A level holds an ordered list of upgrades,
 * and the significant hash of a level is made from those of its upgrades.
 */
using Orvat.HollinOfUsko.Settlement;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class SettlementBalance : ISettlementBalancePart
{
    public int MaxSettlementLevel => SettlementLevelBalanceItems.Count;

    public ISettlementLevelBalanceItem? GetLevelBalanceItemById(int level)
    {
        if (SettlementLevelBalanceItems.TryGetValue(level, out var item))
            return item;
        // With levels 1 to 10, asking for 11 gives null, which means there are no more levels;
        // asking for 0 throws, as a gap below the top is an error in the balance.
        return level >= MaxSettlementLevel
            ? null
            : throw new KeyNotFoundException($"Settlement Level Balance Item item id:\"{level}\" not found!");
    }
}

public partial class SettlementLevelBalanceItem : ISettlementLevelBalanceItem
{
    private IReadOnlyList<IUpgradeBuildingBalance>? _upgrades;

    /// <summary>Copied once: the settlement walks the list all the time, and the balance never changes.</summary>
    public IReadOnlyList<IUpgradeBuildingBalance>? UpgradeBuildingBalanceItems => _upgrades ??= BuildingOrder?.Building.ToArray();

    public int GetSignificantHashCode()
    {
        // XOR doesn't heed order, so moving upgrades about leaves the hash as it was; a level
        // without upgrades gives 1.
        var hash = 1;
        foreach (var upgrade in UpgradeBuildingBalanceItems ?? [])
            hash ^= upgrade.GetSignificantHashCode();
        return hash;
    }
}

public partial class UpgradeBuildingBalance : IUpgradeBuildingBalance
{
    public int BuildingId => Id;

    public int BuildingStateId => StateId;

    /// <summary>
    /// Id 0 is kept for the entry that ends the progress, so no real building may have it.
    /// </summary>
    public bool IsEndProgressBuilding => Id == 0;

    /// <summary>
    /// Id 5, state 2 and price 100 give 1 ^ 5 ^ 2 ^ 100 = 98.
    /// </summary>
    public int GetSignificantHashCode() => 1 ^ Id ^ StateId ^ Price;

    public bool IsBuildingEqual(int id, int stateId) => id == Id && stateId == StateId;

    bool IEquatable<ISettlementBuilding>.Equals(ISettlementBuilding? other) =>
        other is not null && IsBuildingEqual(other.BuildingId, other.BuildingStateId);
}
