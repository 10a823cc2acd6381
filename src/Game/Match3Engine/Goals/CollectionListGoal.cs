/*
 * Tracks contents of several templates against one shared count and one counter. SetInfo computes
 * the starting number and subscribes; each destroyed content that matches a template lowers
 * RealCount and sends a flight to the counter, whose arrival lowers ReachedCount. The goal is
 * complete by RealCount, while the counter shows ReachedCount and so lags behind by the flights in
 * the air. Derived classes can change what a destruction does by overriding
 * OnSlotContentPrepareToDestroy, with IsToCollect as the shared test.
 */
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

    /// <summary>
    /// The running level's instance, made from the template on the first call of
    /// GetCurrentCounters; derived classes can read but not replace it.
    /// </summary>
    protected TargetCounter? CounterInstance { get; private set; }

    public List<BaseSlotContent> Targets => targets;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        // Read by the subscription test below, so it has to be set first.
        ToDestroyAllTargets = info[LevelItemAttributes.COLLECT_ALL].Bool;
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += OnSlotContentPrepareToDestroy;
        if (_checkContentCreation && ToDestroyAllTargets)
            Match3SceneSubmodule.OnContentAddedToField += OnContentAddedToField;
        // Equal at the start; they drift apart only while flights are under way.
        RealCount = ReachedCount = GetTargetValue(info, session.Design, Match3ResourcesProvider.DefaultGenerator.SceneObject.Name);
    }

    public override List<string> GetTargetRelatedContent() => targets.ConvertAll(target => target.SceneObject.Name);

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName)
    {
        var goals = base.GetLevelGoals(info, design, config, generatorName);
        // The total covers all templates together, so every entry of this goal gets the same
        // number.
        goals.ForEach(goal => goal.Total = GetTargetValue(info, design, generatorName));
        return goals;
    }

    public override List<TargetCounter> GetCurrentCounters()
    {
        // Made again if the earlier instance no longer exists, otherwise reused, so repeated calls
        // return the same counter.
        if (!CounterInstance.Exists())
        {
            CounterInstance = GetOrCreateCounter(CounterInstance, counter);
            InitTargetCounter(CounterInstance, _sessionInfoModule.CurrentSessionInfo?.Design);
        }
        return [CounterInstance];
    }

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance)
    {
        var preview = CreatePreviewCounter(counter, config, withInstance, GetTargetValue(info, design, generatorName));
        InitTargetCounter(preview, design);
        return [preview];
    }

    public override bool IsComplete() => RealCount < 1;

    public override void ShowValue(TargetCounter counter) => ShowRemainder(counter, ReachedCount);

    /// <summary>
    /// SetInfo subscribes through the virtual method, so an override receives the event without
    /// subscribing itself, and is also what the removals below take off.
    /// </summary>
    protected virtual void OnSlotContentPrepareToDestroy(BaseSlotContent victim, HitInfo hit)
    {
        if (!IsToCollect(victim))
            return;
        // The count falls before the flight starts, so a second victim in the same moment is
        // already tested against the lowered RealCount.
        DecreaseRealCountWithInvokeEvent();
        StartRoutine(PlayCollectionEffect(collectionEffect, victim, CounterInstance?.nodeTarget, ItemColor.Unknown));
    }

    /// <summary>
    /// With a fixed count nothing more is collected once RealCount is 0; when all are asked for,
    /// matching goes on regardless.
    /// </summary>
    protected bool IsToCollect(BaseSlotContent victim) =>
        (ToDestroyAllTargets || RealCount > 0) && targets.Exists(target => target.EqualContent(victim));

    protected override void OnEffectReached(ItemColor itemColor)
    {
        // Called once a flight lands, or at once if there is no flight to wait for.
        ReachedCount--;
        Control();
    }

    /// <summary>
    /// The item count is multiplied by the number of templates it matches: a count of 5 with one
    /// target as chip and another as its blocker gives 10.
    /// </summary>
    protected override int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => pattern.QueueItemsParameters.Sum(item =>
        item.Count * targets.Count(target => target.SceneObject.Name is var name && (item.ChipName == name || item.Blocker?.ChipName == name)));

    /// <summary>A slot counts once, whatever it holds.</summary>
    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) =>
        slotsSettings.Count(slot => slot.content.Exists(content => targets.Exists(target => target.SceneObject.Name == content.name)));

    protected override void OnSessionEnd()
    {
        // New victims are shut out first, then the base clears the flights already launched.
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentPrepareToDestroy;
        base.OnSessionEnd();
    }

    protected override void OnKill()
    {
        // A goal can be killed without its session having ended, so the destruction handler is
        // removed here too; a second removal does nothing.
        base.OnKill();
        Match3SceneSubmodule.OnContentAddedToField -= OnContentAddedToField;
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentPrepareToDestroy;
    }

    private void OnContentAddedToField(BaseSlotContent content, Slot slot)
    {
        if (targets.Exists(target => target.EqualContent(content)))
            Control();
    }

    private void InitTargetCounter(TargetCounter instance, LevelDesign? design)
    {
        // One icon stands for all kinds, so it takes the highest layer among them: 2 and 3 give 3.
        // Max throws on an empty sequence of numbers, hence the default of 1 when no target has
        // layers.
        if (instance is LayeredIconTargetCounter layered && design is not null)
            layered.SetLayer(targets.Where(target => target is ILayered)
                .Select(target => design.GetHighestLayer(target.SceneObject.Name)).DefaultIfEmpty(1).Max());
    }
}
