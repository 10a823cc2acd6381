using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts floors that other contents lay, also those that found no place.</summary>
public sealed class CollectScatteredFloorGoal : CollectionGoal
{
    [Inject] private FloorScatterer _floorScatterer = null!;

    /// <summary>What lays the floors.</summary>
    [Authored] private BaseSlotContent? _targetSource = null;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        base.SetInfo(info, session);
        _floorScatterer.OnUnableToScatterFloor += OnUnableToScatterFloor;
    }

    public override List<string> GetTargetRelatedContent() =>
        _targetSource is null ? base.GetTargetRelatedContent() : [_targetSource.SceneObject.Name, .. base.GetTargetRelatedContent()];

    /// <summary>The floors that lie there, and those that are still to be laid.</summary>
    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings)
    {
        var sourceName = _targetSource?.SceneObject.Name;
        var floorsOfSource = CountFloorsOfSource();
        return slotsSettings.Sum(slot => slot.content.Sum(content =>
            IsTargetName(content.name) ? 1 : content.name == sourceName ? floorsOfSource : 0));
    }

    protected override void OnKill()
    {
        base.OnKill();
        _floorScatterer.OnUnableToScatterFloor -= OnUnableToScatterFloor;
    }

    private int CountFloorsOfSource()
    {
        var floors = 0;
        foreach (var scatterer in _targetSource?.SceneObject.GetComponents<IFloorScattererContent>() ?? [])
            if (scatterer.ScatterFloorsParameters is var parameters && IsTarget(parameters.SpawnedFloor))
                floors += parameters.ScatteredFloorsAmount;
        return floors;
    }

    /// <summary>A floor without a place is collected on the spot.</summary>
    private void OnUnableToScatterFloor(BaseSlotContent? source, ScatterFloorsParameters parameters) =>
        CollectIfAskedFor(parameters.SpawnedFloor, from: source);
}
