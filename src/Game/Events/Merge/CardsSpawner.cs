using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="ICardsSpawner"/>
public sealed class CardsSpawner(
    ITokens tokens, ICardsDataProvider cards, ICardsCollector collector, ICollectionDropSystem dropSystem, IMergeTutorialService tutorial) : ICardsSpawner
{
    private const int CARD_LEVEL_TO_SPAWN = 0;

    private readonly Queue<CardData> _presetCards = [];
    private MergeState _state = new();
    private MergeTutorialSettings? _tutorialSettings;

    public event Action? OnNoPlace;

    public event Action? OnSpawnCard;

    public void Init(MergeState state, MergeTutorialSettings tutorialSettings) => (_state, _tutorialSettings) = (state, tutorialSettings);

    public AddCardTurnData AddCard()
    {
        if (tokens.GetTokenById((int)TokenId.Merge) is not { Amount.CurrentValue: > 0 })
            return new AddCardTurnData(default, null, IsSpendTokensFailed: true);
        if (!TryGetSpawnPosition(out var position))
        {
            OnNoPlace?.Invoke();
            return new AddCardTurnData(default, null, IsGetPositionFailed: true);
        }
        var card = ChooseCard();
        _state.GetCellState(position).Fill(card);
        OnSpawnCard?.Invoke();
        tokens.CarryOut(tokens.CreateTransaction((int)TokenId.Merge, -1, $"merge_cards_{card.Collection + 1}_lvl{card.Level + 1}"));
        collector.SpawnCard(card);
        return new AddCardTurnData(position, card);
    }

    public void AddCardToQueue(int collectionId, int level)
    {
        if (cards.HasCardInCurrentSeason(collectionId, level))
            _presetCards.Enqueue(new CardData(collectionId, level));
    }

    public bool TryGetSpawnPosition(out Int2 position)
    {
        var free = _state.MergeFieldState.Cells.Where(entry => entry.Cell.Status == MergeCellStatus.Empty).Select(entry => entry.Position);
        var places = tutorial.IsTutorialInProcess && _tutorialSettings is not null
            ? _tutorialSettings.TutorialSpawnPositions.Intersect(free).ToList()
            : free.Take(1).ToList();
        position = places.FirstOrDefault();
        return places.Count > 0;
    }

    private CardData ChooseCard()
    {
        if (tutorial.IsTutorialInProcess && _tutorialSettings is not null)
            return new CardData(_tutorialSettings.TutorialSpawnCardCollection, CARD_LEVEL_TO_SPAWN);
        return _presetCards.TryDequeue(out var preset) ? preset : new CardData(dropSystem.GetCollectionToDrop(), CARD_LEVEL_TO_SPAWN);
    }
}
