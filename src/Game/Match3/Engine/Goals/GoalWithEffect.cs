using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>A goal whose targets fly to its counter.</summary>
public abstract class GoalWithEffect : BaseLevelGoal
{
    private const string LaunchDelay = "goal_effect_delay";

    [Authored] private float _delayBeforeLaunchEffect = 0;
    [Inject] protected IFieldActivity _fieldActivity = null!;
    [Authored] protected IEffect? collectionEffect = null;
    private readonly List<IEffect> _collectionEffects = [];
    private bool _isLevelEnded;

    /// <summary>Flights in the air, by colour.</summary>
    protected Dictionary<ItemColor, int> CountPlayedEffects { get; } = [];

    protected IEffect? EffectTemplate => collectionEffect;

    public override void Initialize()
    {
        base.Initialize();
        _isLevelEnded = false;
        Match3Module.OnSessionEnd -= OnSessionEnd;
        Match3Module.OnSessionEnd += OnSessionEnd;
    }

    protected override void OnKill()
    {
        base.OnKill();
        Match3Module.OnSessionEnd -= OnSessionEnd;
        ClearAllEffects();
    }

    /// <summary>Who leaves a level before its end takes the goal along with the scene.</summary>
    protected override void OnDestroy()
    {
        if (Match3Module is not null)
            Match3Module.OnSessionEnd -= OnSessionEnd;
        base.OnDestroy();
    }

    protected override int GetTotal(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        GetTargetValue(info, design, generatorName);

    /// <summary>From the content's place; a content that is gone counts at once.</summary>
    protected IEnumerator PlayCollectionEffect(IEffect? effect, BaseSlotContent? content, Transform? target, ItemColor itemColor)
    {
        var start = effect is not StrikeEffect || !content.Exists() ? target?.Position : content.CollectionPosition;
        return PlayCollectionEffect(
            effect, content, canPlayWithoutContent: false, needCompleteImmediately: false, start ?? Vector3.Zero, target, itemColor);
    }

    /// <summary>Without a position the target counts at once.</summary>
    protected IEnumerator PlayCollectionEffect(IEffect? effect, Vector3? startPosition, Transform? target, ItemColor itemColor) =>
        PlayCollectionEffect(
            effect, null, canPlayWithoutContent: true, needCompleteImmediately: startPosition is null, startPosition ?? Vector3.Zero, target,
            itemColor);

    protected IEnumerator PlayCollectionEffect(
        IEffect? effect, BaseSlotContent? content, bool canPlayWithoutContent, bool needCompleteImmediately, Vector3 effectPosition,
        Transform? target, ItemColor itemColor)
    {
        if (needCompleteImmediately || effect is null || !target.Exists() || (!canPlayWithoutContent && !content.Exists()))
        {
            OnEffectReached(itemColor);
            yield break;
        }
        if (_delayBeforeLaunchEffect > 0)
            yield return WaitBeforeLaunch();
        if (_isLevelEnded)
            yield break;
        var flight = Content.EmitEffect(effect, _match3Field.SceneFolder, effectPosition);
        if (ItemColorUtils.IsPhysical(itemColor))
            flight.Repaint(itemColor);
        if (flight is not StrikeEffect strike)
        {
            flight.Play();
            OnEffectReached(itemColor);
            yield break;
        }
        if (strike is CollectionEffect picture && content.Exists())
            picture.SetItem(content, ItemColorUtils.IsPhysical(itemColor) ? itemColor : (content as IColored)?.Color ?? itemColor);
        strike.SetTarget(target.Position);
        Follow(strike, itemColor);
        strike.Play();
    }

    protected void ClearAllEffects()
    {
        while (_collectionEffects.Count > 0)
        {
            var last = _collectionEffects[^1];
            _collectionEffects.RemoveAt(_collectionEffects.Count - 1);
            if (last.Exists())
                last.Kill();
        }
        CountPlayedEffects.Clear();
    }

    protected int GetTargetContentCountInLevelDesign(LevelDesign levelDesign, string generatorName) =>
        GetTargetCountFromSlots(levelDesign.slots) + GetTargetsCountFromGenerators(levelDesign, generatorName);

    /// <summary>A pattern counts for each generator that uses it.</summary>
    protected int GetTargetsCountFromGenerators(LevelDesign levelDesign, string generatorName) =>
        levelDesign.GetAllGeneratorsInSlots(generatorName).Sum(generator =>
            levelDesign.GetGeneratorBySlotContentData(generator) is { } pattern ? GetTargetCountFromGeneratorPattern(pattern) : 0);

    /// <summary>What the level asks for: a number, or all that it holds.</summary>
    protected virtual int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign, string generatorName) =>
        info[LevelItemAttributes.COLLECT_ALL].Bool
            ? GetTargetContentCountInLevelDesign(levelDesign, generatorName)
            : info[LevelItemAttributes.COUNT].Int;

    protected virtual int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => 0;

    protected virtual int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) => 0;

    protected virtual void OnEffectReached(ItemColor itemColor)
    {
    }

    protected virtual void OnSessionEnd()
    {
        _isLevelEnded = true;
        Match3Module.OnSessionEnd -= OnSessionEnd;
        ClearAllEffects();
    }

    /// <summary>Each wait keeps the field busy by itself, with a text of its own, so that none ends before the last.</summary>
    private IEnumerator WaitBeforeLaunch()
    {
        var wait = new string(LaunchDelay);
        _fieldActivity.Add(wait);
        try
        {
            yield return new WaitSeconds(_delayBeforeLaunchEffect);
        }
        finally
        {
            _fieldActivity.Remove(wait);
        }
    }

    /// <summary>Counts the target when its flight is complete, but not when it was killed.</summary>
    private void Follow(IEffect flight, ItemColor itemColor)
    {
        _collectionEffects.Add(flight);
        _fieldActivity.Add(flight);
        CountPlayedEffects[itemColor] = CountPlayedEffects.GetValueOrDefault(itemColor) + 1;
        flight.OnComplete += Land;
        flight.OnKillingStarted += Forget;

        void Land()
        {
            Forget();
            OnEffectReached(itemColor);
        }

        void Forget()
        {
            flight.OnComplete -= Land;
            flight.OnKillingStarted -= Forget;
            _fieldActivity.Remove(flight);
            _collectionEffects.Remove(flight);
            if (CountPlayedEffects.TryGetValue(itemColor, out var count))
                CountPlayedEffects[itemColor] = count - 1;
        }
    }
}
