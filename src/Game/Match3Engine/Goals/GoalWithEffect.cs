using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>A goal whose targets fly to its counter.</summary>
public abstract class GoalWithEffect : BaseLevelGoal
{
    [Authored] private float _delayBeforeLaunchEffect = 0;
    [Inject] protected IFieldActivity _fieldActivity = null!;
    [Authored] protected IEffect? collectionEffect = null;

    /// <summary>Flights in the air, by colour.</summary>
    protected Dictionary<ItemColor, int> CountPlayedEffects { get; } = [];

    protected IEffect? EffectTemplate => collectionEffect;

    public override void Initialize() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    protected IEnumerator PlayCollectionEffect(IEffect? effect, BaseSlotContent content, Transform target, ItemColor itemColor) =>
        throw new NotImplementedException();

    protected IEnumerator PlayCollectionEffect(IEffect? effect, Vector3? startPosition, Transform target, ItemColor itemColor) =>
        throw new NotImplementedException();

    protected IEnumerator PlayCollectionEffect(
        IEffect? effect, BaseSlotContent? content, bool canPlayWithoutContent, bool needCompleteImmediately, Vector3 effectPosition,
        Transform target, ItemColor itemColor) => throw new NotImplementedException();

    protected void ClearAllEffects() => throw new NotImplementedException();

    protected int GetTargetContentCountInLevelDesign(LevelDesign levelDesign, string generatorName) => throw new NotImplementedException();

    protected int GetTargetsCountFromGenerators(LevelDesign levelDesign, string generatorName) => throw new NotImplementedException();

    protected virtual int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign, string generatorName) =>
        throw new NotImplementedException();

    protected virtual int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => 0;

    protected virtual int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) => 0;

    protected virtual void OnEffectReached(ItemColor itemColor)
    {
    }

    protected virtual void OnSessionEnd() => throw new NotImplementedException();
}
