/*
 * Tracks how many contents equal to one template are still to be collected. SetInfo sets two equal
 * counts and subscribes to the field's events; a matching event then lowers RealCount at once and
 * starts a flight, and ReachedCount follows when that flight lands. Completion looks at RealCount,
 * the counter at ReachedCount, so a level can be won while the shown number is still falling.
 * OnSessionEnd and OnKill take the handlers off again.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts the contents of one kind as they are destroyed.</summary>
public class CollectionGoal : GoalWithEffect
{
    /// <summary>
    /// The authored template; the instance made from it for the running level is kept in _counter.
    /// </summary>
    [Authored] private TargetCounter counter = null!;
    [Authored] protected BaseSlotContent? target = null;
    [Inject] protected Slots _slots = null!;

    /// <summary>Contents that come into being during play count too.</summary>
    [Authored] private bool _checkContentCreation = false;

    /// <summary>
    /// Has an effect only on contents that implement ITurnOffAble, which then count when they are
    /// switched off and are passed over when destroyed.
    /// </summary>
    [Authored] private bool _needCountTurnedOffContentAsCollected = false;
    private TargetCounter? _counter;

    protected TargetCounter Counter => counter;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        // Must come before the subscriptions, because the test for created contents reads it.
        ToDestroyAllTargets = info[LevelItemAttributes.COLLECT_ALL].Bool;
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += OnSlotContentPrepareToDestroy;
        // With a fixed count, new contents do not change what is asked for, so they matter only
        // when all are to be collected.
        if (_checkContentCreation && ToDestroyAllTargets)
            Match3SceneSubmodule.OnContentAddedToField += OnContentAddedToField;
        if (_needCountTurnedOffContentAsCollected)
            Match3SceneSubmodule.OnContentTurnOff += OnContentTurnOff;
        // Both counts start equal. When all are asked for, 12 targets in slots and 3 in generator
        // patterns give 15; otherwise the authored count is taken.
        RealCount = ReachedCount = GetTargetValue(info, session.Design, Match3ResourcesProvider.DefaultGenerator.SceneObject.Name);
    }

    public override List<string> GetTargetRelatedContent() => target is null ? [] : [target.SceneObject.Name];

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName)
    {
        var goals = base.GetLevelGoals(info, design, config, generatorName);
        // Overwrites the total of the base's entries with the value SetInfo would compute for the
        // same generator, so that the goal list and the running count agree.
        goals.ForEach(goal => goal.Total = GetTargetValue(info, design, generatorName));
        return goals;
    }

    public override List<TargetCounter> GetCurrentCounters()
    {
        if (!_counter.Exists())
        {
            _counter = GetOrCreateCounter(_counter, counter);
            InitTargetCounter(_counter, _sessionInfoModule.CurrentSessionInfo?.Design);
        }
        return [_counter];
    }

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance)
    {
        // The preview is not stored in _counter, so it cannot be mistaken for the running level's
        // counter.
        var preview = CreatePreviewCounter(counter, config, withInstance, GetTargetValue(info, design, generatorName));
        InitTargetCounter(preview, design);
        return [preview];
    }

    /// <summary>
    /// Also true from the start if the level holds no target.
    /// </summary>
    public override bool IsComplete() => RealCount < 1;

    public override void ShowValue(TargetCounter counter) => ShowRemainder(counter, ReachedCount);

    public bool IsTarget(BaseSlotContent? content) => target is not null && target.EqualContent(content);

    /// <summary>Targets that are not on the field yet.</summary>
    public int GetNotSpawnedCount() => RealCount - _slots.All.Count(slot => slot.HasContent(target, out _));

    /// <summary>Counts a target and lets it fly to the counter.</summary>
    protected void Collect(BaseSlotContent? victim)
    {
        DecreaseRealCountWithInvokeEvent();
        // The colour is Unknown because this goal does not tell colours apart, so its flights
        // share one entry in CountPlayedEffects.
        StartRoutine(PlayCollectionEffect(collectionEffect, victim, _counter?.nodeTarget, ItemColor.Unknown));
    }

    protected override void OnEffectReached(ItemColor itemColor)
    {
        // Only the shown count falls here; RealCount already fell when the target was collected.
        ReachedCount--;
        Control();
    }

    /// <summary>
    /// An item whose chip and blocker are both the target still adds its count once: a count of 5
    /// gives 5, not 10.
    /// </summary>
    protected override int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => pattern.QueueItemsParameters
        .Where(item => IsTargetName(item.ChipName) || IsTargetName(item.Blocker?.ChipName))
        .Sum(item => item.Count);

    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) =>
        slotsSettings.Sum(slot => slot.content.Count(content => IsTargetName(content.name)));

    protected override void OnSessionEnd()
    {
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentPrepareToDestroy;
        base.OnSessionEnd();
    }

    protected override void OnKill()
    {
        // Removing a handler that was never added does nothing, so the conditions under which
        // SetInfo subscribed need not be repeated.
        base.OnKill();
        Match3SceneSubmodule.OnContentAddedToField -= OnContentAddedToField;
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentPrepareToDestroy;
        Match3SceneSubmodule.OnContentTurnOff -= OnContentTurnOff;
    }

    /// <summary>
    /// Without a target no name matches, not even a null one.
    /// </summary>
    protected bool IsTargetName(string? name) => target is not null && name == target.SceneObject.Name;

    /// <summary>It was collected when it was turned off.</summary>
    private bool IsCountedAsTurnedOff(BaseSlotContent content) =>
        _needCountTurnedOffContentAsCollected && content is ITurnOffAble { IsTurnedOn: false };

    private void OnSlotContentPrepareToDestroy(BaseSlotContent victim, HitInfo hit)
    {
        // A fixed goal of 3 ignores the fourth victim, as RealCount is 0 by then. The last test
        // keeps a content that counted when turned off from counting again on its destruction.
        if (IsTarget(victim) && (ToDestroyAllTargets || RealCount > 0) && !IsCountedAsTurnedOff(victim))
            Collect(victim);
    }

    private void OnContentTurnOff(Slot slot, BaseSlotContent victim)
    {
        if (IsTarget(victim) && (ToDestroyAllTargets || RealCount > 0))
            Collect(victim);
    }

    private void OnContentAddedToField(BaseSlotContent content, Slot slot)
    {
        if (!IsTarget(content) || IsCountedAsTurnedOff(content))
            return;
        // Both counts rise together, since no flight is on its way for a content that has just
        // appeared.
        RealCount++;
        ReachedCount++;
        Control();
    }

    private void InitTargetCounter(TargetCounter instance, LevelDesign? design)
    {
        // The icon shows the highest layer the target has in the design, or 1 for a target without
        // layers. Without a design the icon is left as it is.
        if (instance is LayeredIconTargetCounter layered && design is not null)
            layered.SetLayer(target is ILayered ? design.GetHighestLayer(target.SceneObject.Name) : 1);
    }
}
