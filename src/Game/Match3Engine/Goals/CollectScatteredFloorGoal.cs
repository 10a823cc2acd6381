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

    /// <summary>Whether the goal counts the floors of a template.</summary>
    public bool Counts(BaseSlotContent floor) => IsTarget(floor);

    /// <summary>The floors that lie there already, and those that every source will lay.</summary>
    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings)
    {
        var floorsOfSource = _targetSource?.SceneObject.GetComponents<IFloorScattererContent>()
            .Select(source => source.ScatterFloorsParameters)
            .Where(parameters => IsTarget(parameters.SpawnedFloor))
            .Sum(parameters => parameters.ScatteredFloorsAmount) ?? 0;
        return base.GetTargetCountFromSlots(slotsSettings)
            + floorsOfSource * slotsSettings.Sum(slot => slot.content.Count(data => data.name == _targetSource?.SceneObject.Name));
    }

    protected override void OnKill()
    {
        base.OnKill();
        _floorScatterer.OnUnableToScatterFloor -= OnUnableToScatterFloor;
    }

    private void OnUnableToScatterFloor(BaseSlotContent? source, ScatterFloorsParameters parameters)
    {
        if ((ToDestroyAllTargets || RealCount > 0) && IsTarget(parameters.SpawnedFloor))
            Collect(source);
    }
}
