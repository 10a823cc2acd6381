/*
 * One building step in a level's order, told apart by building id and state.
 */
using Orvat.HollinOfUsko.Settlement;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class UpgradeBuildingBalance : IUpgradeBuildingBalance
{
    public int BuildingId => Id;

    public int BuildingStateId => StateId;

    public bool IsEndProgressBuilding => Id == 0;

    /// <summary>
    /// The price counts here but not in IsBuildingEqual, so a new price changes the hash while the
    /// step stays equal.
    /// </summary>
    public int GetSignificantHashCode() => 1 ^ Id ^ StateId ^ Price;

    public bool IsBuildingEqual(int id, int stateId) => id == Id && stateId == StateId;

    bool IEquatable<ISettlementBuilding>.Equals(ISettlementBuilding? other) =>
        other is not null && IsBuildingEqual(other.BuildingId, other.BuildingStateId);
}
