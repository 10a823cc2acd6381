/*
 * Base for goals that collect contents as these are destroyed. SetInfo subscribes to the scene
 * events, and subclasses decide in their handlers what counts and call Collect, which lowers
 * RealCount at once and sends an effect to the shared counter. ReachedCount follows when the
 * effect arrives and serves the display, while completion looks at RealCount alone.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts contents as they are destroyed, all on one counter.</summary>
public abstract class BaseCollectionGoal : GoalWithEffect
{
    [Authored] private TargetCounter counter = null!;

    /// <summary>Contents that come into being during play count too.</summary>
    [Authored] private bool _checkContentCreation = false;

    protected TargetCounter Counter => counter;

    protected TargetCounter? CounterInstance { get; private set; }

    /// <summary>The templates of what counts.</summary>
    protected abstract IReadOnlyList<BaseSlotContent> Kinds { get; }

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        ToDestroyAllTargets = info[LevelItemAttributes.COLLECT_ALL].Bool;
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += OnSlotContentPrepareToDestroy;
        // New contents matter only if all targets must go, since just then can they raise the
        // number to collect.
        if (_checkContentCreation && ToDestroyAllTargets)
            Match3SceneSubmodule.OnContentAddedToField += OnContentAddedToField;
        RealCount = ReachedCount = GetTargetValue(info, session.Design, Match3ResourcesProvider.DefaultGenerator.SceneObject.Name);
    }

    public override List<string> GetTargetRelatedContent() => [.. Kinds.Select(kind => kind.SceneObject.Name)];

    public override List<TargetCounter> GetCurrentCounters()
    {
        // The highest layer is set only when the counter is made, so later calls return it as it
        // is.
        if (!CounterInstance.Exists())
        {
            CounterInstance = GetOrCreateCounter(CounterInstance, counter);
            ShowHighestLayer(CounterInstance, _sessionInfoModule.CurrentSessionInfo?.Design);
        }
        return [CounterInstance];
    }

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance)
    {
        var preview = CreatePreviewCounter(counter, config, withInstance, GetTargetValue(info, design, generatorName));
        ShowHighestLayer(preview, design);
        return [preview];
    }

    /// <summary>
    /// True as soon as the last target is counted, even if its effect hasn't reached the counter.
    /// </summary>
    public override bool IsComplete() => RealCount < 1;

    public override void ShowValue(TargetCounter counter) => ShowRemainder(counter, ReachedCount);

    protected abstract void OnSlotContentPrepareToDestroy(BaseSlotContent victim, HitInfo hit);

    protected abstract void OnContentAddedToField(BaseSlotContent content, Slot slot);

    /// <summary>Counts a target and lets it fly to the counter.</summary>
    protected void Collect(BaseSlotContent? victim, IEffect? flight)
    {
        // Doesn't check what is left or whether the victim fits, so the subclass has to do that
        // before it calls.
        DecreaseRealCountWithInvokeEvent();
        StartRoutine(PlayCollectionEffect(flight, victim, CounterInstance?.nodeTarget, ItemColor.Unknown));
    }

    protected override void OnEffectReached(ItemColor itemColor)
    {
        ReachedCount--;
        Control();
    }

    protected override void OnSessionEnd()
    {
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentPrepareToDestroy;
        base.OnSessionEnd();
    }

    protected override void OnKill()
    {
        base.OnKill();
        // This handler stays until the goal is killed, beyond the end of the session. Removing it
        // is harmless if SetInfo never added it.
        Match3SceneSubmodule.OnContentAddedToField -= OnContentAddedToField;
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentPrepareToDestroy;
    }

    private void ShowHighestLayer(TargetCounter shown, LevelDesign? design)
    {
        // Shows the highest layer found among the layered kinds: 2 and 3 give 3. Without a layered
        // kind the default of 1 keeps Max from throwing on an empty sequence.
        if (shown is LayeredIconTargetCounter layered && design is not null)
            layered.SetLayer(Kinds.Where(kind => kind is ILayered)
                .Select(kind => design.GetHighestLayer(kind.SceneObject.Name)).DefaultIfEmpty(1).Max());
    }
}
