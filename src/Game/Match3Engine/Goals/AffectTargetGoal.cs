/*
 * Tracks a target content with two numbers that start equal. RealCount falls as soon as a wanted
 * content is counted; ReachedCount falls later, when its collection effect arrives at the counter.
 * The goal is complete by ReachedCount, so it waits for effects still in flight. Subclasses call
 * CountTarget for the events they care about and may change how the target value is read.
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

    public override bool IsComplete() => ReachedCount < 1;

    /// <summary>
    /// Sets both numbers to the same target, so calling it again restarts the count.
    /// </summary>
    public override void SetInfo(LevelGoalInfo info, SessionInfo session) =>
        RealCount = ReachedCount = GetTargetValue(info, session.Design);

    public override List<TargetCounter> GetCurrentCounters()
    {
        // Keeps one counter across calls and makes a new one just when OrNone yields null, so
        // repeated calls do not pile up counters.
        TargetCounterInstance = TargetCounterInstance.OrNone() ?? CreateCounter(_targetCounter);
        return [TargetCounterInstance];
    }

    /// <summary>
    /// Gives an empty list, not a list with null, when no preview counter is made.
    /// </summary>
    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        GetPreviewCounter(_targetCounter, config, withInstance, GetTargetValue(info, design)) is { } counter ? [counter] : [];

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName)
    {
        var goals = base.GetLevelGoals(info, design, config, generatorName);
        // Overwrites the totals set by the base class, so they match the value that SetInfo starts
        // from.
        goals.ForEach(goal => goal.Total = GetTargetValue(info, design));
        return goals;
    }

    public override void ShowValue(TargetCounter counter) => ShowRemainder(counter, ReachedCount);

    public override List<string> GetTargetRelatedContent() => _target is null ? [] : [_target.SceneObject.Name];

    /// <summary>
    /// Without a target just null content matches. CountTarget differs here: it counts nothing when
    /// there is no target.
    /// </summary>
    public virtual bool IsTargetContent(BaseSlotContent? content) => _target is null ? content is null : _target.EqualContent(content);

    /// <summary>
    /// The start count, the previews and the goal totals all take their number from here, so one
    /// override keeps them in step.
    /// </summary>
    protected virtual int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign) => info[LevelItemAttributes.COUNT].Int;

    /// <summary>Counts the content, if it is wanted, and lets it fly to the counter.</summary>
    protected void CountTarget(BaseSlotContent content)
    {
        // RealCount stops extra contents while effects are in flight: with one left, the second
        // content is turned away although ReachedCount is still 1.
        if (RealCount < 1 || _target?.EqualContent(content) != true)
            return;
        DecreaseRealCountWithInvokeEvent();
        // Flies to the counter's nodeTarget, or to this object's own Transform if there is none.
        StartRoutine(PlayCollectionEffect(collectionEffect, content, GetCurrentCounters()[0].nodeTarget ?? Transform, ItemColor.Unknown));
    }

    protected override void OnEffectReached(ItemColor itemColor)
    {
        // Must come before Control and the test below, which rely on the new number. From a target
        // of 3, the third arrival gives 0 and raises OnComplete.
        ReachedCount--;
        Control();
        if (ReachedCount <= 0)
            OnComplete?.Invoke();
    }

    protected override void DecreaseRealCountWithInvokeEvent()
    {
        // The base call comes first so that the test sees the RealCount it leaves behind. The
        // scene hears of zero here, before the last effect has arrived.
        base.DecreaseRealCountWithInvokeEvent();
        if (RealCount < 1)
            Match3SceneSubmodule.InvokeAffectTargetGoalRealCountReachZero(this);
    }
}
