using Orvat.HollinOfUsko.Settlement;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class SettlementLevelBalanceItem : ISettlementLevelBalanceItem
{
    private IReadOnlyList<IUpgradeBuildingBalance>? _upgrades;

    /// <summary>Copied once: the settlement walks the list all the time, and the balance never changes.</summary>
    public IReadOnlyList<IUpgradeBuildingBalance>? UpgradeBuildingBalanceItems => _upgrades ??= BuildingOrder?.Building.ToArray();

    public int GetSignificantHashCode()
    {
        var hash = 1;
        foreach (var upgrade in UpgradeBuildingBalanceItems ?? [])
            hash ^= upgrade.GetSignificantHashCode();
        return hash;
    }
}
