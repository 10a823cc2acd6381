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
    private TargetCounter? _counter;

    protected TargetCounter Counter => counter;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        ToDestroyAllTargets = info[LevelItemAttributes.COLLECT_ALL].Bool;
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += OnSlotContentPrepareToDestroy;
        if (_checkContentCreation && ToDestroyAllTargets)
            Match3SceneSubmodule.OnContentAddedToField += OnContentAddedToField;
        if (_needCountTurnedOffContentAsCollected)
            Match3SceneSubmodule.OnContentTurnOff += OnContentTurnOff;
        RealCount = ReachedCount = GetTargetValue(info, session.Design, Match3ResourcesProvider.DefaultGenerator.SceneObject.Name);
    }

    public override List<string> GetTargetRelatedContent() => target is null ? [] : [target.SceneObject.Name];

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

    /// <summary>Targets that are not on the field yet.</summary>
    public int GetNotSpawnedCount() => RealCount - _slots.All.Count(slot => target is not null && slot.HasContent(target, out _));

    protected bool IsTarget(BaseSlotContent? content) => target?.EqualContent(content) == true;

    /// <summary>Counts one target, which flies to the counter from where its content is. Without one, it counts at once.</summary>
    protected void Collect(BaseSlotContent? content)
    {
        DecreaseRealCountWithInvokeEvent();
        var goal = GetCurrentCounters()[0].nodeTarget ?? Transform;
        StartRoutine(PlayCollectionEffect(collectionEffect, content!, goal, ItemColor.Unknown));
    }

    protected override void OnEffectReached(ItemColor itemColor)
    {
        ReachedCount--;
        Control();
    }

    protected override int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => target is null
        ? 0
        : pattern.QueueItemsParameters.Where(item => item.Brings(target.SceneObject.Name)).Sum(item => item.Count);

    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) =>
        slotsSettings.Sum(slot => slot.content.Count(data => data.name == target?.SceneObject.Name));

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
        Match3SceneSubmodule.OnContentTurnOff -= OnContentTurnOff;
    }

    private void InitTargetCounter(TargetCounter counter, LevelDesign design)
    {
        if (counter is LayeredIconTargetCounter layered)
            layered.SetLayer(design.GetMaxLayer(target));
    }

    private bool WasCountedWhenTurnedOff(BaseSlotContent content) =>
        _needCountTurnedOffContentAsCollected && content is ITurnOffAble { IsTurnedOn: false };

    private void OnSlotContentPrepareToDestroy(BaseSlotContent victim, HitInfo hit)
    {
        if (IsTarget(victim) && (ToDestroyAllTargets || RealCount > 0) && !WasCountedWhenTurnedOff(victim))
            Collect(victim);
    }

    private void OnContentTurnOff(Slot slot, BaseSlotContent victim)
    {
        if (IsTarget(victim) && (ToDestroyAllTargets || RealCount > 0))
            Collect(victim);
    }

    private void OnContentAddedToField(BaseSlotContent content, Slot slot)
    {
        if (!IsTarget(content) || WasCountedWhenTurnedOff(content))
            return;
        RealCount++;
        ReachedCount++;
        Control();
    }
}
