/*
 * Keeps two remainders for one kind of content: RealCount falls as soon as something is counted,
 * ReachedCount when its effect arrives at the counter. SetInfo gives both the same start value.
 * Subclasses report events to CountIfTarget, which lowers the first and starts the effect;
 * OnEffectReached then lowers the second, which is the one shown and the one that completes the
 * goal.
 */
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

    /// <summary>
    /// Waits for the effects still in flight, not just for the last event.
    /// </summary>
    public override bool IsComplete() => ReachedCount < 1;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session) =>
        RealCount = ReachedCount = GetTargetValue(info, session.Design);

    /// <summary>
    /// Keeps the counter for later calls and for CountIfTarget, whose effects fly to it.
    /// </summary>
    public override List<TargetCounter> GetCurrentCounters() =>
        [TargetCounterInstance = GetOrCreateCounter(TargetCounterInstance, _targetCounter)];

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        [CreatePreviewCounter(_targetCounter, config, withInstance, GetTargetValue(info, design))];

    public override void ShowValue(TargetCounter counter) => ShowRemainder(counter, ReachedCount);

    public override List<string> GetTargetRelatedContent() => _target is null ? [] : [_target.SceneObject.Name];

    /// <summary>
    /// Without a target only missing content matches.
    /// </summary>
    public virtual bool IsTargetContent(BaseSlotContent? content) => _target is null ? content is null : _target.EqualContent(content);

    protected override int GetTotal(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        GetTargetValue(info, design);

    protected virtual int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign) => info[LevelItemAttributes.COUNT].Int;

    protected override void OnEffectReached(ItemColor itemColor)
    {
        ReachedCount--;
        Control();
        if (ReachedCount <= 0)
            OnComplete?.Invoke();
    }

    protected override void DecreaseRealCountWithInvokeEvent()
    {
        base.DecreaseRealCountWithInvokeEvent();
        // Tells listeners that nothing more needs to be hit, though effects may still be on their
        // way.
        if (RealCount < 1)
            Match3SceneSubmodule.InvokeAffectTargetGoalRealCountReachZero(this);
    }

    /// <summary>Counts what happened to a content, as long as the goal still asks for it.</summary>
    protected void CountIfTarget(BaseSlotContent content)
    {
        // With a target value of 2 the third matching event is ignored, so RealCount doesn't fall
        // below zero here. A goal without a target counts nothing.
        if (RealCount <= 0 || _target?.EqualContent(content) != true)
            return;
        DecreaseRealCountWithInvokeEvent();
        StartRoutine(PlayCollectionEffect(collectionEffect, content, TargetCounterInstance?.nodeTarget, ItemColor.Unknown));
    }
}
