namespace Orvat.HollinOfUsko.Settlement;

/// <summary>A finished upgrade of a building, as it is saved.</summary>
public interface ISettlementBuildingSavesData : ISettlementBuilding;
