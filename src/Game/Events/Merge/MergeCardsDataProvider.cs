
namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="ICardsDataProvider"/>
public sealed class MergeCardsDataProvider : ICardsDataProvider
{
    private const int NoHints = -1;

    private MergeResourcesProvider? _resources;
    private MergeSeasonResources _skin = new();

    public Sprite? KeyIconSprite => _resources?.KeyIconSprite;

    public Sprite? AvatarIconSprite => _resources?.AvatarIconSprite;

    private List<MergeCollectionResources> Collections => _skin.MergeCollectionResources;

    public void Init(MergeResourcesProvider resources, MergeSeasonResources skin) => (_resources, _skin) = (resources, skin);

    public bool IsFinalLevel(int collectionId, int level) => Find(collectionId) is { } collection && level == collection.Cards.Count - 1;

    public bool IsLevelWithDefaultMergeEffect(int level) => _resources?.IsLevelWirthDefaultMergeEffect(level) == true;

    public SceneObject? GetCardViewTemplate(int collectionId, int level) => HasCardInCurrentSeason(collectionId, level)
        ? Find(collectionId)!.Cards[level].Load()
        : Miss<SceneObject>($"#MergeModel# Cannot find card with collection {collectionId} and level {level}!");

    public CardData GetGetMergeResultCardData(int collectionId, int mergedLevel, out bool isFinal)
    {
        isFinal = IsFinalLevel(collectionId, mergedLevel + 1);
        return new CardData(collectionId, mergedLevel + 1);
    }

    public List<int> GetAllCollections() => [.. Collections.Select(collection => collection.Id)];

    public bool HasCardInCurrentSeason(int collectionId, int level) => Find(collectionId) is { } collection && level >= 0 && level < collection.Cards.Count;

    public int GetShowAvailableMoveTimerInterval() => _resources?.ShowAvailableMoveTimerInterval ?? NoHints;

    public int CardsInCollectionCount(int collectionId)
    {
        if (Find(collectionId) is { } collection)
            return collection.Cards.Count;
        Miss<object>($"#MergeCardsDataProvider# Cannot find collection {collectionId}!");
        return 0;
    }

    public CollectionWindowResources GetCollectionResources(int collectionId) => _skin.CollectionWindowResources[collectionId];

    public MergeSeasonResources GetCurrentSkin() => _skin;

    private static T? Miss<T>(string message) where T : class
    {
        Log.Exception(new KeyNotFoundException(message));
        return null;
    }

    private MergeCollectionResources? Find(int collectionId) => Collections.Find(collection => collection.Id == collectionId);
}
