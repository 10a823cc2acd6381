using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The bushes of the level serve the goal that asks for their berries, and sleep from the start when there are enough.</summary>
public sealed class PhysalisSystem(IMatch3Scene match3Scene, IMatch3SessionInfoModule sessionInfoModule, ChipsScatterer chipsScatterer, Slots slots)
    : ChipGiversSystem<UskoPhysalisBush>(match3Scene, sessionInfoModule, chipsScatterer, slots)
{
    private const string CollectPhysalisGoalName = "collect_physalis";

    protected override int? FindWantedCount(ScatterChipsParameters batch) =>
        Goals.OfType<CollectSpreadedGoal>().FirstOrDefault(goal => goal.GoalName == CollectPhysalisGoalName && goal.IsTarget(batch.SpawnedChip))?.RealCount;

    protected override bool IsWanted(BaseChip chip, ScatterChipsParameters batch) => true;

    protected override void OnNothingIsNeeded() => TurnOffAll();
}
