/*
 * Counts the ingredients that a level still has to collect, with two numbers that start equal.
 * RealCount drops as soon as an ingredient is destroyed or its scattering fails, while
 * ReachedCount drops in OnEffectReached and decides what the counter shows and whether the goal is
 * complete. SetInfo must run first, since it sets both numbers and subscribes to the events that
 * lower RealCount. The counting helpers compare template names in the level design, both for the
 * target value and for FindLack, which tells whether the level offers enough.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Asks for ingredients.</summary>
public sealed class IngredientsGoal : GoalWithEffect
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Authored] private TargetCounter _counterOriginal = null!;
    [Authored] private IngredientChip? _target = null;

    /// <summary>What throws ingredients over the field.</summary>
    [Authored] private BaseSlotContent? _scatterer = null;

    /// <summary>
    /// Kept from GetCurrentCounters until OnKill, because the collection effects fly to its node.
    /// </summary>
    private TargetCounter? _counter;
    private int _activeCount;

    public IngredientChip? Target => _target;

    public BaseSlotContent? Scatterer => _scatterer;

    /// <summary>How many of those that are left shall be on the field at once.</summary>
    public int ActiveCount => Math.Min(RealCount, _activeCount);

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        base.SetInfo(info, session);
        ToDestroyAllTargets = info[LevelItemAttributes.COLLECT_ALL].Bool;
        // Drops the handlers of an earlier SetInfo, as a double subscription would count each
        // ingredient twice.
        Unsubscribe();
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += OnContentDestroyed;
        _chipsScatterer.OnUnableToScatterChip += OnUnableToScatterChip;
        // Both start at the full target, say 5; a destroyed ingredient makes them 4 and 5 until
        // its effect arrives, then 4 and 4.
        RealCount = ReachedCount = GetTargetValue(info, session.Design, Match3ResourcesProvider.DefaultGenerator.SceneObject.Name);
        _activeCount = info[LevelItemAttributes.ACTIVE].Int;
    }

    public override List<TargetCounter> GetCurrentCounters() => [_counter = GetOrCreateCounter(_counter, _counterOriginal)];

    /// <summary>Of an open number only the ingredients that lie on the field from the start are shown.</summary>
    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        [CreatePreviewCounter(
            _counterOriginal, config, withInstance,
            info[LevelItemAttributes.COLLECT_ALL].Bool ? GetTargetCountFromSlots(design.slots) : info[LevelItemAttributes.COUNT].Int)];

    public override bool IsComplete() => ReachedCount < 1;

    public override void ShowValue(TargetCounter counter) => ShowRemainder(counter, ReachedCount);

    public override List<string> GetTargetRelatedContent() =>
        [.. new BaseSlotContent?[] { _scatterer, _target }.OfType<BaseSlotContent>().Select(content => content.SceneObject.Name)];

    public override string? FindLack(LevelDesign design)
    {
        // A generator without end or a scatterer on the field ends the check, since a fixed number
        // on offer would prove nothing there.
        if (design.GeneratorPatterns.Exists(list => list.Patterns.Exists(IsMadeWithoutEnd)) || design.slots.Exists(IsScatterer))
            return null;
        var offered = GetTargetContentCountInLevelDesign(design, Match3ResourcesProvider.DefaultGenerator.SceneObject.Name);
        // With RealCount 5 and 3 on offer the lack is reported; 5 or more on offer give null.
        // RealCount is read here, so SetInfo has to come before.
        return offered < RealCount ? $"{RealCount} of {_target?.SceneObject.Name} instead of {offered}" : null;
    }

    protected override int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign, string generatorName) =>
        info[LevelItemAttributes.COLLECT_ALL].Bool
            ? GetTargetContentCountInLevelDesign(levelDesign, generatorName) + GetTargetsFromScatterers(levelDesign.slots)
            : info[LevelItemAttributes.COUNT].Int;

    /// <summary>
    /// Counts slots, not contents: a slot that names the target twice adds one.
    /// </summary>
    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) =>
        slotsSettings.Count(slot => slot.content.Exists(content => IsTargetName(content.name)));

    /// <summary>
    /// An item whose chip or blocker is the target adds its whole Count once, even if both are.
    /// </summary>
    protected override int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => pattern.QueueItemsParameters
        .Where(item => IsTargetName(item.ChipName) || IsTargetName(item.Blocker?.ChipName))
        .Sum(item => item.Count);

    protected override void OnEffectReached(ItemColor itemColor)
    {
        ReachedCount--;
        Control();
    }

    protected override void OnSessionEnd()
    {
        base.OnSessionEnd();
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnContentDestroyed;
    }

    protected override void OnKill()
    {
        base.OnKill();
        Unsubscribe();
        _counter = null;
    }

    protected override void OnSceneObjectDestroyed()
    {
        base.OnSceneObjectDestroyed();
        Unsubscribe();
    }

    private void Unsubscribe()
    {
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnContentDestroyed;
        _chipsScatterer.OnUnableToScatterChip -= OnUnableToScatterChip;
    }

    /// <summary>
    /// A target among the chance items is enough by itself, while one in the queue is endless only
    /// if the queue is looped.
    /// </summary>
    private bool IsMadeWithoutEnd(GeneratorPatternData pattern) =>
        pattern.PatternItemsParameters.Exists(item => IsTargetName(item.ChipName))
        || pattern.IsQueueLooped && GetTargetCountFromGeneratorPattern(pattern) > 0;

    private bool IsScatterer(SlotSettings slot) => slot.content.Exists(content => content.name == _scatterer?.SceneObject.Name);

    /// <summary>
    /// Without a target no name fits, so the counts made with this come to zero.
    /// </summary>
    private bool IsTargetName(string? name) => _target is not null && name == _target.SceneObject.Name;

    private int GetTargetsFromScatterers(List<SlotSettings> slots)
    {
        if (_scatterer is not IVariableOnDestroyingChipsScatterer scatterer)
            return 0;
        // Adds up what each scatterer throws in its view variant: two that throw 3 targets each
        // add 6. Those without the parameter, or whose variant spawns something else, add nothing.
        return (
            from slot in slots
            from content in slot.content
            where content.name == _scatterer.SceneObject.Name && content.HasParameter(LevelItemAttributes.VIEW_VARIANT)
            let variant = content[LevelItemAttributes.VIEW_VARIANT].Int
            where IsTargetName(scatterer.GetSpawnedContentByViewVariant(variant)?.SceneObject.Name)
            select scatterer.GetScatteredChipsAmountByViewVariant(variant)).Sum();
    }

    private void OnContentDestroyed(BaseSlotContent victim, HitInfo hit)
    {
        // The comparison with true also turns away a missing target, for which the call yields
        // null.
        if (victim is not IngredientChip || _target?.EqualContent(victim) != true || IsComplete())
            return;
        DecreaseRealCountWithInvokeEvent();
        if (TryGetFlightTarget(out var target))
            StartRoutine(PlayCollectionEffect(collectionEffect, victim, target, ItemColor.Unknown));
    }

    /// <summary>An ingredient without a place on the field counts as collected.</summary>
    private void OnUnableToScatterChip(string sourceName, Vector3? sourcePosition, ScatterChipsParameters parameters)
    {
        // With a fixed count, failures after RealCount has reached zero are ignored; when all
        // targets are to be collected, that limit doesn't apply.
        if ((!ToDestroyAllTargets && RealCount <= 0)
            || _target?.EqualContent(parameters.SpawnedChip) != true
            || sourceName != _scatterer?.SceneObject.Name)
            return;
        DecreaseRealCountWithInvokeEvent();
        if (TryGetFlightTarget(out var target))
            StartRoutine(PlayCollectionEffect(collectionEffect, sourcePosition, target, ItemColor.Unknown));
    }

    private bool TryGetFlightTarget([NotNullWhen(true)] out Transform? target)
    {
        target = _counter.OrNone()?.nodeTarget;
        if (target is null)
            Log.Warning(_counter.Exists()
                ? "#TargetCounter#Ingredient's counter hasn't nodeTarget"
                : "#TargetCounter#Ingredient's counter is missed");
        return target is not null;
    }
}
