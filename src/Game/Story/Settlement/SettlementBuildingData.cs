using System.Globalization;

namespace Orvat.HollinOfUsko.Settlement;

/// <summary>A building in one of its states; -1 before it was ever built.</summary>
public readonly record struct SettlementBuildingData(int BuildingId, int BuildingStateId) : ISettlementBuilding
{
    public bool Equals(ISettlementBuilding? other) => other is not null && other.BuildingId == BuildingId && other.BuildingStateId == BuildingStateId;
}

/// <summary>How a building is called in the log and in reports.</summary>
public static class SettlementBuildingIdExtension
{
    public static string GetBuildingName(this ISettlementBuildingId building) => building.BuildingId.ToString(CultureInfo.InvariantCulture);

    public static string GetBuildingInfo(this ISettlementBuilding building) =>
        string.Create(CultureInfo.InvariantCulture, $"{building.GetBuildingName()}_{building.BuildingStateId}");

    public static string GetAnalyticsId(this ISettlementBuilding building) =>
        string.Create(CultureInfo.InvariantCulture, $"{building.BuildingId}lv{building.BuildingStateId}");
}
