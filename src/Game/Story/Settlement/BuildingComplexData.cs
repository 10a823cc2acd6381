using System.Globalization;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>What a building is called, and how far it can grow.</summary>
public interface IBuildingMainData
{
    string TitleLocaleKey { get; }

    string DescriptionLocaleKey { get; }

    int StatesCount { get; }

    IReadOnlyList<IBuildingStateData> States { get; }
}

/// <summary>One of the states of a building.</summary>
public interface IBuildingStateData
{
    int StateId { get; }
}

/// <summary>What the player has of a building.</summary>
public interface IBuildingSavesData
{
    int CurrentStateId { get; }

    /// <summary>When each upgrade that is under way will be done.</summary>
    IReadOnlyList<DateTime> UpgradeTimers { get; }
}

/// <summary>All that is known about a building. Two are equal when they are the same building in the same state.</summary>
public sealed record BuildingComplexData(
    int BuildingId, IBuildingMainData MainData, IBuildingStateData StateData, IBuildingSavesData SavesData, SettlementCharacterUpgradeData? CharacterUpgradeData = null)
{
    public string AnalyticsBuildingID => string.Create(CultureInfo.InvariantCulture, $"{BuildingId}lv{SavesData.CurrentStateId}");

    public bool IsLastBuildingState() => SavesData.CurrentStateId >= MainData.StatesCount - 1;

    public bool Equals(BuildingComplexData? other) =>
        other is not null && other.BuildingId == BuildingId && other.SavesData.CurrentStateId == SavesData.CurrentStateId;

    public override int GetHashCode() => BuildingId ^ SavesData.CurrentStateId;
}
