using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts contents of several kinds together.</summary>
public class CollectionListGoal : GoalWithEffect
{
    [Authored] private TargetCounter counter = null!;
    [Authored] protected List<BaseSlotContent> targets = [];
    [Inject] protected Slots _slots = null!;
    [Authored] private bool _checkContentCreation = false;
    private TargetCounter? _counter;

    protected TargetCounter Counter => counter;

    /// <summary>Where collected contents fly to.</summary>
    protected Transform CounterTransform => GetCurrentCounters()[0].nodeTarget ?? Transform;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        ToDestroyAllTargets = info[LevelItemAttributes.COLLECT_ALL].Bool;
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += OnSlotContentPrepareToDestroy;
        if (_checkContentCreation && ToDestroyAllTargets)
            Match3SceneSubmodule.OnContentAddedToField += OnContentAddedToField;
        RealCount = ReachedCount = GetTargetValue(info, session.Design, Match3ResourcesProvider.DefaultGenerator.SceneObject.Name);
    }

    public override List<string> GetTargetRelatedContent() => targets.ConvertAll(target => target.SceneObject.Name);

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName)
    {
        var goals = base.GetLevelGoals(info, design, config, generatorName);
        goals.ForEach(goal => goal.Total = GetTargetValue(info, design, generatorName));
        return goals;
    }

    public override List<TargetCounter> GetCurrentCounters()
    {
        if (!_counter.Exists())
        {
            _counter = CreateCounter(counter);
            InitTargetCounter(_counter, _sessionInfoModule.CurrentSessionInfo!.Design);
        }
        return [_counter];
    }

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance)
    {
        if (GetPreviewCounter(counter, config, withInstance, GetTargetValue(info, design, generatorName)) is not { } preview)
            return [];
        InitTargetCounter(preview, design);
        return [preview];
    }

    public override bool IsComplete() => RealCount < 1;

    public override void ShowValue(TargetCounter counter) => ShowRemainder(counter, ReachedCount);

    protected bool IsCounted(BaseSlotContent victim) =>
        (ToDestroyAllTargets || RealCount > 0) && targets.Exists(target => target.EqualContent(victim));

    protected virtual void OnSlotContentPrepareToDestroy(BaseSlotContent victim, HitInfo hit)
    {
        if (!IsCounted(victim))
            return;
        DecreaseRealCountWithInvokeEvent();
        StartRoutine(PlayCollectionEffect(collectionEffect, victim, CounterTransform, ItemColor.Unknown));
    }

    protected override void OnEffectReached(ItemColor itemColor)
    {
        ReachedCount--;
        Control();
    }

    protected override int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) =>
        pattern.QueueItemsParameters.Sum(item => item.Count * targets.Count(target => item.Brings(target.SceneObject.Name)));

    /// <summary>A slot counts once, whatever it holds.</summary>
    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) =>
        slotsSettings.Count(slot => targets.Exists(target => slot.GetSlotContent(target.SceneObject.Name) is not null));

    protected override void OnSessionEnd()
    {
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentPrepareToDestroy;
        base.OnSessionEnd();
    }

    protected override void OnKill()
    {
        base.OnKill();
        Match3SceneSubmodule.OnContentAddedToField -= OnContentAddedToField;
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentPrepareToDestroy;
    }

    private void InitTargetCounter(TargetCounter counter, LevelDesign design)
    {
        if (counter is LayeredIconTargetCounter layered)
            layered.SetLayer(targets.Select(design.GetMaxLayer).DefaultIfEmpty(1).Max());
    }

    private void OnContentAddedToField(BaseSlotContent content, Slot slot)
    {
        if (targets.Exists(target => target.EqualContent(content)))
            Control();
    }
}
