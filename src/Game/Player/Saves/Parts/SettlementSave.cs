using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Settlement;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class SettlementSave : ISettlementSaveData, ISavesPart
{
    public int CurrentLevel
    {
        get => Level;
        set => Level = value;
    }

    IEnumerable<ISettlementBuildingSavesData> ISettlementSaveData.CurrentSettlementLevelBuildings => CurrentSettlementLevelBuildings;

    public void ResetRefundTokens() => RefundTokenAmount = 0;

    public void ResetLevelByRefund()
    {
        RefundTokenAmount += CurrentLevelTokenSpent;
        ResetLevelData();
    }

    public void LevelUp()
    {
        Level++;
        ResetLevelData();
    }

    public void CompleteBuildingUpgrade(int buildingId, int buildingStateId, int tokensSpent)
    {
        CurrentLevelTokenSpent += tokensSpent;
        CurrentSettlementLevelBuildings.Add(new SettlementBuildingSaveItem(buildingId, buildingStateId));
    }

    public void ResetSettlement()
    {
        Level = 0;
        ResetLevelData();
    }

    /// <summary>Forgets the current level's upgrades and what they cost.</summary>
    public void ResetLevelData()
    {
        CurrentLevelTokenSpent = 0;
        CurrentSettlementLevelBuildings.Clear();
    }
}
