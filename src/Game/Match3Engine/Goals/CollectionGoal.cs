using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts the contents of one kind as they are destroyed.</summary>
public class CollectionGoal : GoalWithEffect
{
    [Authored] private TargetCounter counter = null!;
    [Authored] protected BaseSlotContent? target = null;
    [Inject] protected Slots _slots = null!;

    /// <summary>Contents that come into being during play count too.</summary>
    [Authored] private bool _checkContentCreation = false;

    [Authored] private bool _needCountTurnedOffContentAsCollected = false;

    protected TargetCounter Counter => counter;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session) => throw new NotImplementedException();

    public override List<string> GetTargetRelatedContent() => throw new NotImplementedException();

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        throw new NotImplementedException();

    public override List<TargetCounter> GetCurrentCounters() => throw new NotImplementedException();

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        throw new NotImplementedException();

    public override bool IsComplete() => RealCount < 1;

    public override void ShowValue(TargetCounter counter) => throw new NotImplementedException();

    /// <summary>Targets that are not on the field yet.</summary>
    public int GetNotSpawnedCount() => throw new NotImplementedException();

    protected override void OnEffectReached(ItemColor itemColor) => throw new NotImplementedException();

    protected override int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => throw new NotImplementedException();

    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) => throw new NotImplementedException();

    protected override void OnSessionEnd() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
