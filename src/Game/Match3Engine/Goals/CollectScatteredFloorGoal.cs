using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts floors that other contents lay, also those that found no place.</summary>
public sealed class CollectScatteredFloorGoal : CollectionGoal
{
    [Inject] private FloorScatterer _floorScatterer = null!;

    /// <summary>What lays the floors.</summary>
    [Authored] private BaseSlotContent? _targetSource = null;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session) => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    public override List<string> GetTargetRelatedContent() => throw new NotImplementedException();

    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
