namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeCollection"/>
public sealed class MergeCollection : IMergeCollection
{
    private readonly ICardsDataProvider _cards;
    private MergeCollectionState? _state;

    public MergeCollection(ICardsCollector collector, ICardsDataProvider cards)
    {
        _cards = cards;
        collector.OnCardSpawn += Add;
        collector.OnCardCreate += Add;
        collector.OnFinalCardOpen += AddFinal;
    }

    public event Action? OnCollectionUpdate;

    public event Action? OnAllCollectionsCompleted;

    public int NotSeenCardsInAllCollectionsCount => _state?.NotSeenCardsInAllCollectionsCount ?? 0;

    public long HintLastShownTicks
    {
        get => _state?.HintLastShownTicks ?? 0;
        set => _state?.HintLastShownTicks = value;
    }

    public void Init(MergeCollectionState state) => _state = state;

    public bool IsCollectionCompleted(int collectionId) =>
        _state?.IsFinalCardInCollectionOpen(collectionId) == true && GetCardsInCollection(collectionId).Count() >= _cards.CardsInCollectionCount(collectionId);

    public bool IsAllCollectionsCompleted() => _state is not null && _cards.GetAllCollections().TrueForAll(IsCollectionCompleted);

    public IEnumerable<CardData> GetCardsSeenInCollection(int collectionId) => _state?.GetCardsSeenInCollection(collectionId) ?? [];

    public IEnumerable<CardData> GetCardsNotSeenInCollection(int collectionId) => _state?.GetCardsNotSeenInCollection(collectionId) ?? [];

    public IEnumerable<CardData> GetCardsInCollection(int collectionId) =>
        GetCardsSeenInCollection(collectionId).Concat(GetCardsNotSeenInCollection(collectionId));

    public void SetCardsSeenForCollection(int collectionId)
    {
        foreach (var card in GetCardsNotSeenInCollection(collectionId).ToList())
            _state!.SetCardToSeenInCollection(card);
        _state?.SetFinalCardToSeenInCollection(collectionId);
        OnCollectionUpdate?.Invoke();
    }

    public CardData[] GetOrderedCardsNotSeenInCollection(int collectionId) => [.. GetCardsNotSeenInCollection(collectionId).OrderBy(card => card.Level)];

    public bool IsFinalCardInCollectionNotSeen(int collectionId) => _state?.IsFinalCardInCollectionNotSeen(collectionId) ?? true;

    public void SetCardsUpToLevelAsSeen(int collectionId, int maxLevel)
    {
        if (_state is null)
            return;
        if (maxLevel < 0)
            _state.RemoveAllCardsFromCollection(collectionId);
        for (var level = 0; level <= maxLevel; level++)
        {
            var card = new CardData(collectionId, level);
            if (!_state.TrySetCardToNotSeenInCollection(card))
                _state.SetCardToSeenInCollection(card);
        }
        if (maxLevel < _cards.CardsInCollectionCount(collectionId) - 1)
            _state.RemoveFinalCardFromCollection(collectionId);
        else if (!_state.TrySetFinalCardToNotSeenInCollection(collectionId))
            _state.SetFinalCardToSeenInCollection(collectionId);
        OnCollectionUpdate?.Invoke();
    }

    public bool TryGetMaxCardLevelInCollection(int collectionId, out int level)
    {
        var levels = GetCardsInCollection(collectionId).Select(card => card.Level).ToList();
        level = levels.Count == 0 ? 0 : levels.Max();
        return levels.Count > 0;
    }

    public int GetCompletedCollectionsCount() => _cards.GetAllCollections().Count(IsCollectionCompleted);

    private void Add(CardData card)
    {
        if (_state?.TrySetCardToNotSeenInCollection(card) == true)
            OnCollectionUpdate?.Invoke();
    }

    private void AddFinal(int collectionId)
    {
        if (_state?.TrySetFinalCardToNotSeenInCollection(collectionId) != true)
            return;
        OnCollectionUpdate?.Invoke();
        if (IsAllCollectionsCompleted())
            OnAllCollectionsCompleted?.Invoke();
    }
}
