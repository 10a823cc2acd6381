namespace Orvat.HollinOfUsko.Settlement;

public interface ISettlementBuildingId
{
    int BuildingId { get; }
}
