using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Makes a settlement of the town that had single buildings, and pays back what was built ahead of its level.</summary>
public sealed class FixSaveBuildingModuleToSettlement : IFixSaveState
{
    private const int TownId = 0;

    private static readonly SettlementLevel[] Levels =
    [
        new(500, new(3, 1), new(4, 1), new(5, 1)),
        new(2500, new(6, 1), new(8, 1), new(12, 1)),
        new(5000, new(16, 1), new(13, 1), new(7, 2)),
        new(3000, new(15, 4), new(3, 2), new(7, 4)),
    ];

    public SaveState Fix(SaveState saveState)
    {
        var buildings = saveState.Building.BuildingSavesDatasById;
        if (!buildings.TryGetValue(TownId, out var town) || buildings.Values.All(building => building.BuildingStateId == 0))
            return saveState;
        saveState.SettlementSave.Level = town.BuildingStateId;
        if (Levels.ElementAtOrDefault(town.BuildingStateId) is { } level && level.BuiltAhead.Any(IsBuilt))
            saveState.SettlementSave.RefundTokenAmount += level.Refund;
        buildings.Clear();
        return saveState;

        bool IsBuilt(CheckData check) =>
            buildings.TryGetValue(check.BuildingId, out var building) && building.BuildingStateId >= check.StateId;
    }

    private sealed record SettlementLevel(int Refund, params CheckData[] BuiltAhead);

    private sealed record CheckData(int BuildingId, int StateId);
}
