namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A mechanic of the field that collects chips of its colour.</summary>
public interface IColoredCounterMechanic
{
    ItemColor Color { get; }

    int TargetQueueOrder { get; }

    int TargetCollectRemainedCount { get; set; }

    bool CanBeTargetOfCollectedColorChip { get; }

    /// <summary>Where the chips fly to.</summary>
    Transform CounterTransform { get; }

    CollectionEffect CollectionEffect { get; }

    /// <summary>For chips that were merged into a bonus.</summary>
    CollectionEffect BonusCombinationChipsCollectEffect { get; }

    void HandleStartCollectionEffect();

    void MarkForDestroy();

    void HandleReachedCollectionEffect();
}
