using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts the contents of one kind.</summary>
public class CollectionGoal : BaseCollectionGoal
{
    [Authored] protected BaseSlotContent? target = null;
    [Inject] protected Slots _slots = null!;
    [Authored] private bool _needCountTurnedOffContentAsCollected = false;

    public BaseSlotContent? Target => target;

    protected override IReadOnlyList<BaseSlotContent> Kinds => target is null ? [] : [target];

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        base.SetInfo(info, session);
        if (_needCountTurnedOffContentAsCollected)
            Match3SceneSubmodule.OnContentTurnOff += OnContentTurnOff;
    }

    public bool IsTarget(BaseSlotContent? content) => target is not null && target.EqualContent(content);

    /// <summary>It was collected when it was turned off.</summary>
    public bool IsCountedAsTurnedOff(BaseSlotContent content) =>
        _needCountTurnedOffContentAsCollected && content is ITurnOffAble { IsTurnedOn: false };

    /// <summary>Targets that are not on the field yet.</summary>
    public int GetNotSpawnedCount() => RealCount - _slots.All.Count(slot => slot.HasContent(target, out _));

    protected override int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => pattern.QueueItemsParameters
        .Where(item => IsTargetName(item.ChipName) || IsTargetName(item.Blocker?.ChipName))
        .Sum(item => item.Count);

    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) =>
        slotsSettings.Sum(slot => slot.content.Count(content => IsTargetName(content.name)));

    protected override void OnSlotContentPrepareToDestroy(BaseSlotContent victim, HitInfo hit)
    {
        if (!IsCountedAsTurnedOff(victim))
            CollectIfAskedFor(victim, victim);
    }

    protected override void OnContentAddedToField(BaseSlotContent content, Slot slot)
    {
        if (!IsTarget(content) || IsCountedAsTurnedOff(content))
            return;
        RealCount++;
        ReachedCount++;
        Control();
    }

    protected override void OnKill()
    {
        base.OnKill();
        Match3SceneSubmodule.OnContentTurnOff -= OnContentTurnOff;
    }

    protected bool IsTargetName(string? name) => target is not null && name == target.SceneObject.Name;

    /// <summary>Counts a target, which may fly from another content, as long as the goal still asks for it.</summary>
    protected void CollectIfAskedFor(BaseSlotContent? victim, BaseSlotContent? from)
    {
        if (IsTarget(victim) && (ToDestroyAllTargets || RealCount > 0))
            Collect(from, collectionEffect);
    }

    /// <summary>A target that found no place on the field counts at once, and flies from where it would have come from.</summary>
    protected void CollectWithoutPlace(BaseSlotContent? content, Vector3? from)
    {
        if (!IsTarget(content) || !ToDestroyAllTargets && RealCount < 1)
            return;
        DecreaseRealCountWithInvokeEvent();
        StartRoutine(PlayCollectionEffect(collectionEffect, from, CounterInstance?.nodeTarget, ItemColor.Unknown));
    }

    private void OnContentTurnOff(Slot slot, BaseSlotContent victim) => CollectIfAskedFor(victim, victim);
}
