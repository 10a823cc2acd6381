using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Merge;

/// <summary>Which things there are in this season.</summary>
public interface ICardsDataProvider
{
    Sprite? KeyIconSprite { get; }

    Sprite? AvatarIconSprite { get; }

    void Init(MergeResourcesProvider resources, MergeSeasonResources skin);

    bool IsFinalLevel(int collectionId, int level);

    bool IsLevelWithDefaultMergeEffect(int level);

    SceneObject? GetCardViewTemplate(int collectionId, int level);

    CardData GetGetMergeResultCardData(int collectionId, int mergedLevel, out bool isFinal);

    List<int> GetAllCollections();

    bool HasCardInCurrentSeason(int collectionId, int level);

    /// <summary>In seconds.</summary>
    int GetShowAvailableMoveTimerInterval();

    /// <summary>The best thing is one of them.</summary>
    int CardsInCollectionCount(int collectionId);

    CollectionWindowResources GetCollectionResources(int collectionId);

    MergeSeasonResources GetCurrentSkin();
}

/// <summary>Tells of each new thing.</summary>
public interface ICardsCollector
{
    /// <summary>Out of a parcel.</summary>
    event Action<CardData>? OnCardSpawn;

    /// <summary>Out of two others.</summary>
    event Action<CardData>? OnCardCreate;

    /// <summary>The best thing of a shelf, which is named.</summary>
    event Action<int>? OnFinalCardOpen;

    void SpawnCard(CardData card);

    void CreateCard(CardData card);

    void OpenFinalCard(int collectionId);
}

/// <summary>Opens parcels.</summary>
public interface ICardsSpawner
{
    event Action? OnNoPlace;

    event Action? OnSpawnCard;

    void Init(MergeState state, MergeTutorialSettings tutorialSettings);

    AddCardTurnData AddCard();

    /// <summary>For testers: the next parcel holds this.</summary>
    void AddCardToQueue(int collectionId, int level);

    bool TryGetSpawnPosition(out Int2 position);
}

/// <summary>Decides from which shelf the next thing comes.</summary>
public interface ICollectionDropSystem : IDisposable
{
    void Init(MergeState state);

    int GetCollectionToDrop();
}

public interface IDropSystemCheat
{
    bool IsLogOnUpdateEnabled { get; set; }

    void LogDropRate();
}
