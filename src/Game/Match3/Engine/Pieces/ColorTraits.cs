namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content with a colour.</summary>
public interface IColored
{
    ItemColor Color { get; set; }

    void Repaint(ItemColor color);
}

/// <summary>A coloured content that takes part in matches.</summary>
public interface IColoredMatchable : IColored;

/// <summary>A content whose colour may be switched off.</summary>
public interface IOptionalColored
{
    bool IsColorEnabled { get; }
}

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
