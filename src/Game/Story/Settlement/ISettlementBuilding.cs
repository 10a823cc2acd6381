namespace Orvat.HollinOfUsko.Settlement;

/// <summary>A building in one of its states. Two are equal when both ids are, wherever they come from.</summary>
public interface ISettlementBuilding : ISettlementBuildingId, IEquatable<ISettlementBuilding>
{
    int BuildingStateId { get; }
}
