using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>A goal that counts what happens to one kind of content.</summary>
public abstract class AffectTargetGoal : GoalWithEffect
{
    [Authored] private TargetCounter _targetCounter = null!;
    [Authored] private BaseSlotContent? _target = null;

    public event Action? OnComplete;

    public BaseSlotContent? Target => _target;

    protected TargetCounter? TargetCounterInstance { get; private set; }

    public override bool IsComplete() => ReachedCount < 1;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session) => throw new NotImplementedException();

    public override List<TargetCounter> GetCurrentCounters() => throw new NotImplementedException();

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        throw new NotImplementedException();

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        throw new NotImplementedException();

    public override void ShowValue(TargetCounter counter) => throw new NotImplementedException();

    public override List<string> GetTargetRelatedContent() => throw new NotImplementedException();

    public virtual bool IsTargetContent(BaseSlotContent? content) => throw new NotImplementedException();

    protected virtual int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign) => throw new NotImplementedException();

    protected override void OnEffectReached(ItemColor itemColor) => throw new NotImplementedException();

    protected override void DecreaseRealCountWithInvokeEvent() => throw new NotImplementedException();
}
