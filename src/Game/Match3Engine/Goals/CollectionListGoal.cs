using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts contents of several kinds together.</summary>
public class CollectionListGoal : GoalWithEffect
{
    [Authored] private TargetCounter counter = null!;
    [Authored] protected List<BaseSlotContent> targets = [];
    [Inject] protected Slots _slots = null!;
    [Authored] private bool _checkContentCreation = false;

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

    protected virtual void OnSlotContentPrepareToDestroy(BaseSlotContent victim, HitInfo hit) => throw new NotImplementedException();

    protected override void OnEffectReached(ItemColor itemColor) => throw new NotImplementedException();

    protected override int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => throw new NotImplementedException();

    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
