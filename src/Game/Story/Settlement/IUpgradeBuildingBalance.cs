namespace Orvat.HollinOfUsko.Settlement;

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
