using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Asks to cover the field with a floor.</summary>
public sealed class FillGoal : GoalWithEffect
{
    [Inject] private Slots _slots = null!;
    [Authored] private TargetCounter _counter = null!;
    [Authored] private BaseSlotModifier? _target = null;

    /// <summary>Whether a slot is covered or can never be.</summary>
    private readonly Dictionary<Slot, bool> _targetsDictionary = [];

    private TargetCounter? _counterInstance;
    private bool _isInitialized;

    public BaseSlotModifier? Target => _target;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        _isInitialized = false;
        _targetsDictionary.Clear();
        ToDestroyAllTargets = info[LevelItemAttributes.FILL_ALL].Bool;
        RealCount = ReachedCount = ToDestroyAllTargets ? 0 : info[LevelItemAttributes.COUNT].Int;
        Match3SceneSubmodule.OnContentAddedToField -= OnContentAddedToField;
        Match3SceneSubmodule.OnContentAddedToField += OnContentAddedToField;
    }

    public override List<string> GetTargetRelatedContent() => _target is null ? [] : [_target.SceneObject.Name];

    public override List<TargetCounter> GetCurrentCounters() => [_counterInstance = GetOrCreateCounter(_counterInstance, _counter)];

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        [CreatePreviewCounter(_counter, config, withInstance, GetTotal(info, design, config, generatorName))];

    public override bool IsComplete() => _isInitialized && RealCount < 1;

    public override void ShowValue(TargetCounter counter)
    {
        if (!_isInitialized)
            FindGoalSlots();
        ShowRemainder(counter, ReachedCount);
    }

    /// <summary>Whether the slot still has to be covered.</summary>
    public bool IsGoalSlot(Slot slot) => !slot.IsImaginary && _targetsDictionary.TryGetValue(slot, out var isCovered) && !isCovered;

    protected override int GetTotal(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        info[LevelItemAttributes.FILL_ALL].Bool ? GetTotalCountOnBoard(design, config) : info[LevelItemAttributes.COUNT].Int;

    protected override void OnEffectReached(ItemColor itemColor)
    {
        ReachedCount--;
        DecreaseRealCountWithInvokeEvent();
        Control();
    }

    protected override void OnKill()
    {
        base.OnKill();
        Match3SceneSubmodule.OnContentAddedToField -= OnContentAddedToField;
    }

    private int GetTotalCountOnBoard(LevelDesign design, IContentConfig config)
    {
        return design.slots.Count(slot => !slot.content.Exists(content => content.name == _target?.SceneObject.Name || IsClosed(content.name)));

        bool IsClosed(string name) =>
            (config.TryGetItemByNameWithoutInstance<BaseBlock>(name, out var block) && block is not IDestroyable) || config.TryGetItemByNameWithoutInstance<SlotHider>(name, out _);
    }

    private void FindGoalSlots()
    {
        var unlimitedSpawners = FindSpawnerBlocks();
        foreach (var slot in _slots.All)
            _targetsDictionary[slot] = slot.HasModifier(modifier => modifier.shortName == _target?.shortName)
                || slot.Block is not null and not IDestroyable && unlimitedSpawners.GetValueOrDefault(slot, true);
        if (ToDestroyAllTargets)
            RealCount = ReachedCount = _slots.All.Count(IsGoalSlot);
        _isInitialized = true;
    }

    /// <summary>A block that spawns only so many contents goes away after the last, and then its slots can be covered.</summary>
    private Dictionary<Slot, bool> FindSpawnerBlocks()
    {
        var spawners = new Dictionary<Slot, bool>();
        foreach (var slot in _slots.All)
        {
            if (slot.Block is not ILimitedCountSpawnerBlock spawner)
                continue;
            var (width, height) = spawner is IItemGridSize grid ? (grid.SizeX, grid.SizeY) : (1, 1);
            for (var x = 0; x < width; x++)
                for (var y = 0; y < height; y++)
                    if (_slots.TryGetSlot(slot.position + new Int2(x, y), out var covered))
                        spawners[covered] = spawner.IsUnlimited;
        }
        return spawners;
    }

    private void OnContentAddedToField(BaseSlotContent content, Slot slot)
    {
        if (_target?.EqualContent(content) != true || !_targetsDictionary.TryGetValue(slot, out var isCovered) || isCovered)
            return;
        _targetsDictionary[slot] = true;
        StartRoutine(PlayCollectionEffect(collectionEffect, slot.GetTopContent(), _counterInstance?.nodeTarget, ItemColor.Unknown));
    }
}
