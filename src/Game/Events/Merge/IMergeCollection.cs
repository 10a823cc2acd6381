namespace Orvat.DeveVudodad.Merge;

/// <summary>The shelves: all that the player has ever had of each.</summary>
public interface IMergeCollection
{
    /// <summary>Something came, or was looked at.</summary>
    event Action? OnCollectionUpdate;

    event Action? OnAllCollectionsCompleted;

    int NotSeenCardsInAllCollectionsCount { get; }

    long HintLastShownTicks { get; set; }

    void Init(MergeCollectionState state);

    bool IsCollectionCompleted(int collectionId);

    bool IsAllCollectionsCompleted();

    IEnumerable<CardData> GetCardsSeenInCollection(int collectionId);

    IEnumerable<CardData> GetCardsNotSeenInCollection(int collectionId);

    IEnumerable<CardData> GetCardsInCollection(int collectionId);

    void SetCardsSeenForCollection(int collectionId);

    CardData[] GetOrderedCardsNotSeenInCollection(int collectionId);

    bool IsFinalCardInCollectionNotSeen(int collectionId);

    /// <summary>For testers.</summary>
    void SetCardsUpToLevelAsSeen(int collectionId, int maxLevel);

    bool TryGetMaxCardLevelInCollection(int collectionId, out int level);

    int GetCompletedCollectionsCount();
}

/// <summary>Says once a day that a shelf is nearly full.</summary>
public interface IMergeCollectionHint
{
    bool NeedShowHint(int collectionId);

    void MarkHintShown();
}
