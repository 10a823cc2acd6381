using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Merge;

/// <summary>What the player has ever made, seen or not seen yet, and which shelves the next parcels favour.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class MergeCollectionState
{
    private const int None = -1;

    [JsonProperty("_currentLeader")]
    public int CurrentLeader { get; private set; } = None;

    [JsonProperty("_firstLoser")]
    public int FirstLoser { get; private set; } = None;

    [JsonProperty("_secondLoser")]
    public int SecondLoser { get; private set; } = None;

    [JsonProperty] private List<CardData> _cardsSeenInCollection = [];
    [JsonProperty] private List<CardData> _cardsNotSeenInCollection = [];
    [JsonProperty] private List<int> _finalCardsSeenInCollection = [];
    [JsonProperty] private List<int> _finalCardsNotSeenInCollection = [];

    [JsonProperty("_hintLastShownTicks")]
    public long HintLastShownTicks { get; set; }

    public int NotSeenCardsInAllCollectionsCount => _cardsNotSeenInCollection.Count;

    public void SetLeader(int id) => CurrentLeader = id;

    public void SetFirstLoser(int id) => FirstLoser = id;

    public void SetSecondLoser(int id) => SecondLoser = id;

    public IEnumerable<CardData> GetCardsSeenInCollection(int id) => _cardsSeenInCollection.Where(card => card.Collection == id);

    public IEnumerable<CardData> GetCardsNotSeenInCollection(int id) => _cardsNotSeenInCollection.Where(card => card.Collection == id);

    public bool IsFinalCardInCollectionOpen(int id) => _finalCardsSeenInCollection.Contains(id) || _finalCardsNotSeenInCollection.Contains(id);

    /// <summary>Also while the player never had it.</summary>
    public bool IsFinalCardInCollectionNotSeen(int id) => !_finalCardsSeenInCollection.Contains(id);

    public bool TrySetCardToNotSeenInCollection(CardData card)
    {
        if (_cardsSeenInCollection.Contains(card))
            return false;
        return TryAdd(_cardsNotSeenInCollection, card);
    }

    public void SetCardToSeenInCollection(CardData card) => Move(card, _cardsNotSeenInCollection, _cardsSeenInCollection);

    public bool TrySetFinalCardToNotSeenInCollection(int id) => !_finalCardsSeenInCollection.Contains(id) && TryAdd(_finalCardsNotSeenInCollection, id);

    public void SetFinalCardToSeenInCollection(int id) => Move(id, _finalCardsNotSeenInCollection, _finalCardsSeenInCollection);

    public void RemoveAllCardsFromCollection(int id)
    {
        _cardsSeenInCollection.RemoveAll(card => card.Collection == id);
        _cardsNotSeenInCollection.RemoveAll(card => card.Collection == id);
        RemoveFinalCardFromCollection(id);
    }

    public void RemoveFinalCardFromCollection(int id)
    {
        _finalCardsSeenInCollection.Remove(id);
        _finalCardsNotSeenInCollection.Remove(id);
    }

    private static bool TryAdd<T>(List<T> list, T item)
    {
        if (list.Contains(item))
            return false;
        list.Add(item);
        return true;
    }

    private static void Move<T>(T item, List<T> from, List<T> to)
    {
        if (from.Remove(item) && !to.Contains(item))
            to.Add(item);
    }
}
