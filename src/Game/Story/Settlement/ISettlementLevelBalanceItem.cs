namespace Orvat.HollinOfUsko.Settlement;

/// <summary>What is to be built in one settlement level.</summary>
public interface ISettlementLevelBalanceItem
{
    IReadOnlyList<IUpgradeBuildingBalance>? UpgradeBuildingBalanceItems { get; }

    /// <summary>Saved games hold it, and a level begins anew when it differs.</summary>
    int GetSignificantHashCode();
}
