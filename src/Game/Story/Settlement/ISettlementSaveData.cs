namespace Orvat.HollinOfUsko.Settlement;

/// <summary>How far the town is built.</summary>
public interface ISettlementSaveData
{
    /// <summary>From 0 on.</summary>
    int CurrentLevel { get; set; }

    /// <summary>The level's balance when progress was last recorded; 0 if it never was.</summary>
    int BalanceHash { get; set; }

    /// <summary>Coins owed to the player because a level was reset.</summary>
    int RefundTokenAmount { get; }

    bool WasTutorialOpenSceneShown { get; set; }

    void ResetRefundTokens();

    /// <summary>The level begins anew, and the player is owed what it has cost.</summary>
    void ResetLevelByRefund();

    /// <summary>The upgrades of the current level, oldest first. The sequence follows later changes.</summary>
    IEnumerable<ISettlementBuildingSavesData> CurrentSettlementLevelBuildings { get; }

    void LevelUp();

    void CompleteBuildingUpgrade(int buildingId, int buildingStateId, int tokensSpent);

    /// <summary>Back to the first level; what is owed stays owed.</summary>
    void ResetSettlement();
}

/// <summary>A building in one of its states. Two are equal when both ids are, wherever they come from.</summary>
public interface ISettlementBuilding : ISettlementBuildingId, IEquatable<ISettlementBuilding>
{
    int BuildingStateId { get; }
}

public interface ISettlementBuildingId
{
    int BuildingId { get; }
}

/// <summary>A finished upgrade of a building, as it is saved.</summary>
public interface ISettlementBuildingSavesData : ISettlementBuilding;
