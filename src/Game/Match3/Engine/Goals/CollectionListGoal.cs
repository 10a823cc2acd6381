using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts contents of several kinds together.</summary>
public class CollectionListGoal : BaseCollectionGoal
{
    [Authored] protected List<BaseSlotContent> targets = [];

    public List<BaseSlotContent> Targets => targets;

    protected override IReadOnlyList<BaseSlotContent> Kinds => targets;

    protected override void OnSlotContentPrepareToDestroy(BaseSlotContent victim, HitInfo hit)
    {
        if ((ToDestroyAllTargets || RealCount > 0) && targets.Exists(target => target.EqualContent(victim)))
            Collect(victim, GetFlight(victim));
    }

    protected virtual IEffect? GetFlight(BaseSlotContent victim) => collectionEffect;

    protected override int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => pattern.QueueItemsParameters.Sum(item =>
        item.Count * targets.Count(target => target.SceneObject.Name is var name && (item.ChipName == name || item.Blocker?.ChipName == name)));

    /// <summary>A slot counts once, whatever it holds.</summary>
    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) =>
        slotsSettings.Count(slot => slot.content.Exists(content => targets.Exists(target => target.SceneObject.Name == content.name)));

    protected override void OnContentAddedToField(BaseSlotContent content, Slot slot)
    {
        if (targets.Exists(target => target.EqualContent(content)))
            Control();
    }
}
