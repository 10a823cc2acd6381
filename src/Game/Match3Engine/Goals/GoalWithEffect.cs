/*
 * Launches effects from collected targets to the goal's counter and reports each arrival to the
 * derived class through OnEffectReached. A derived class starts PlayCollectionEffect as a routine;
 * it may wait, then launches, and records the flight in _collectionEffects and CountPlayedEffects
 * until it lands. Where nothing can fly, the arrival is reported at once, so that the shown count
 * still falls. The end of the session and the goal's death both discard open flights without
 * reporting them. Helpers count the targets in a level design for the starting value.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>A goal whose targets fly to its counter.</summary>
public abstract class GoalWithEffect : BaseLevelGoal
{
    private const string DelayActivity = "goal_effect_delay";

    [Authored] private float _delayBeforeLaunchEffect = 0;
    [Inject] protected IFieldActivity _fieldActivity = null!;
    [Authored] protected IEffect? collectionEffect = null;

    /// <summary>The flights in the air, and what they do when they arrive.</summary>
    private readonly List<(IEffect Effect, Action OnArrival)> _collectionEffects = [];

    /// <summary>
    /// Stops routines that are still waiting out the launch delay when the session ends, as these
    /// are not yet in _collectionEffects.
    /// </summary>
    private bool _isLevelEnded;

    /// <summary>Flights in the air, by colour.</summary>
    protected Dictionary<ItemColor, int> CountPlayedEffects { get; } = [];

    protected IEffect? EffectTemplate => collectionEffect;

    /// <summary>Runs twice for a goal: when it is made, and when all goals of the level are there.</summary>
    public override void Initialize()
    {
        base.Initialize();
        _isLevelEnded = false;
        // Removing before adding leaves exactly one handler however often Initialize runs;
        // otherwise the end of the session would be handled twice.
        Match3Module.OnSessionEnd -= OnSessionEnd;
        Match3Module.OnSessionEnd += OnSessionEnd;
    }

    protected override void OnKill()
    {
        base.OnKill();
        Match3Module.OnSessionEnd -= OnSessionEnd;
        ClearAllEffects();
    }

    /// <summary>
    /// A strike starts where the content is and travels; another effect plays at the target itself.
    /// </summary>
    protected IEnumerator PlayCollectionEffect(IEffect? effect, BaseSlotContent content, Transform target, ItemColor itemColor) =>
        PlayCollectionEffect(
            effect, content, canPlayWithoutContent: false, needCompleteImmediately: false,
            effect is StrikeEffect && content.Exists() ? content.Transform.Position : target.Position, target, itemColor);

    /// <summary>
    /// Needs no content. Without a start position there is nowhere to fly from, so the arrival is
    /// reported at once.
    /// </summary>
    protected IEnumerator PlayCollectionEffect(IEffect? effect, Vector3? startPosition, Transform target, ItemColor itemColor) =>
        PlayCollectionEffect(
            effect, null, canPlayWithoutContent: true, needCompleteImmediately: startPosition is null, startPosition ?? Vector3.Zero, target, itemColor);

    protected IEnumerator PlayCollectionEffect(
        IEffect? effect, BaseSlotContent? content, bool canPlayWithoutContent, bool needCompleteImmediately, Vector3 effectPosition,
        Transform target, ItemColor itemColor)
    {
        if (needCompleteImmediately || effect is null || (!canPlayWithoutContent && !content.Exists()))
        {
            // Skipping the flight must not skip the report, or the shown count would stay too
            // high.
            OnEffectReached(itemColor);
            yield break;
        }
        if (_delayBeforeLaunchEffect > 0)
            yield return DelayLaunch();
        // The session may have ended during the delay. Nothing is reported then, just as for
        // flights that are cleared in the air.
        if (_isLevelEnded)
            yield break;

        var flight = Content.EmitEffect(effect, _match3Field.SceneFolder, effectPosition);
        if (ItemColorUtils.IsPhysical(itemColor))
            flight.Repaint(itemColor);
        // Only a strike has an arrival to wait for, so another effect counts as arrived as soon as
        // it plays.
        if (flight is not StrikeEffect strike)
        {
            flight.Play();
            OnEffectReached(itemColor);
            yield break;
        }
        // Tested again because the content may have gone during the delay.
        if (strike is CollectionEffect collection && content.Exists())
            collection.SetItem(content);
        strike.SetTarget(target.Position);
        // All records and the handler are in place before Play, so that even a strike that
        // completes at once finds them.
        _collectionEffects.Add((strike, OnArrival));
        CountPlayedEffects[itemColor] = CountPlayedEffects.GetValueOrDefault(itemColor) + 1;
        strike.OnComplete += OnArrival;
        _fieldActivity.Add(strike);
        strike.Play();

        void OnArrival()
        {
            // The records are cleared before the report, because OnEffectReached can end the level
            // and so lead to ClearAllEffects. If that ran first, the colour's entry would be gone
            // and lowering it would throw.
            strike.OnComplete -= OnArrival;
            _fieldActivity.Remove(strike);
            _collectionEffects.RemoveAll(other => other.Effect == strike);
            CountPlayedEffects[itemColor]--;
            OnEffectReached(itemColor);
        }
    }

    /// <summary>Whatever is still in the air never arrives.</summary>
    protected void ClearAllEffects()
    {
        // Each flight leaves the list before it is killed, and the loop reads the count anew, so
        // changes to the list during Kill do no harm. The handler comes off first, so that a kill
        // cannot pass for an arrival.
        while (_collectionEffects.Count > 0)
        {
            var (effect, onArrival) = _collectionEffects[^1];
            _collectionEffects.RemoveAt(_collectionEffects.Count - 1);
            effect.OnComplete -= onArrival;
            _fieldActivity.Remove(effect);
            if (effect.Exists())
                effect.Kill();
        }
        CountPlayedEffects.Clear();
    }

    protected int GetTargetContentCountInLevelDesign(LevelDesign levelDesign, string generatorName) =>
        GetTargetCountFromSlots(levelDesign.slots) + GetTargetsCountFromGenerators(levelDesign, generatorName);

    /// <summary>A pattern counts for each generator that produces it.</summary>
    protected int GetTargetsCountFromGenerators(LevelDesign levelDesign, string generatorName) => levelDesign
        .GetAllGeneratorsInSlots(generatorName)
        .Select(levelDesign.GetGeneratorBySlotContentData)
        .OfType<GeneratorPatternData>()
        .Sum(GetTargetCountFromGeneratorPattern);

    /// <summary>
    /// Asking for all counts what the design holds, say 12 in slots and 3 from generators for 15;
    /// otherwise the authored count is used and the design is not looked at.
    /// </summary>
    protected virtual int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign, string generatorName) =>
        info[LevelItemAttributes.COLLECT_ALL].Bool
            ? GetTargetContentCountInLevelDesign(levelDesign, generatorName)
            : info[LevelItemAttributes.COUNT].Int;

    /// <summary>
    /// A goal that overrides neither count method gets 0 from the design when all targets are asked
    /// for.
    /// </summary>
    protected virtual int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => 0;

    protected virtual int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) => 0;

    protected virtual void OnEffectReached(ItemColor itemColor)
    {
    }

    protected virtual void OnSessionEnd()
    {
        // Set before the clearing, so that no waiting routine can launch a new flight afterwards.
        _isLevelEnded = true;
        Match3Module.OnSessionEnd -= OnSessionEnd;
        ClearAllEffects();
    }

    private IEnumerator DelayLaunch()
    {
        // A text of its own, so that the end of one delay does not end the others.
        var activity = new string(DelayActivity.AsSpan());
        _fieldActivity.Add(activity);
        // The finally block also takes the activity off when the enumerator is disposed in the
        // middle of the wait.
        try
        {
            yield return new WaitSeconds(_delayBeforeLaunchEffect);
        }
        finally
        {
            _fieldActivity.Remove(activity);
        }
    }
}
