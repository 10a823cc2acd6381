using Orvat.HollinOfUsko.Settlement;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class SettlementBuildingSaveItem : ISettlementBuildingSavesData
{
    public SettlementBuildingSaveItem(int buildingId, int buildingStateId) : this()
    {
        BuildingId = buildingId;
        BuildingStateId = buildingStateId;
    }

    public bool Equals(ISettlementBuilding? other) =>
        other is not null && other.BuildingId == BuildingId && other.BuildingStateId == BuildingStateId;
}
