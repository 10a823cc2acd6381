namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="ICardsCollector"/>
public sealed class CardsCollector : ICardsCollector
{
    public event Action<CardData>? OnCardSpawn;

    public event Action<CardData>? OnCardCreate;

    public event Action<int>? OnFinalCardOpen;

    public void SpawnCard(CardData card) => OnCardSpawn?.Invoke(card);

    public void CreateCard(CardData card) => OnCardCreate?.Invoke(card);

    public void OpenFinalCard(int collectionId) => OnFinalCardOpen?.Invoke(collectionId);
}
