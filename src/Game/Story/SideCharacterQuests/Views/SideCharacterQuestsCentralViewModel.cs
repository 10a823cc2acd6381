using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>
/// Leads through the friends' window. Whoever stands in the middle of the row is shown large, with their stories. When they are pressed, they come
/// nearer and the row makes room, until the player goes back to it.
/// </summary>
public sealed class SideCharacterQuestsCentralViewModel(
    SideCharacterQuestsWindow window, CenteringScroll scroll, SideCharacterQuestsCenterDisplay centerDisplay,
    SideCharacterQuestsListViewPart charactersListView, SideCharacterQuestsFactsViewPart factsView, ICharactersGiftsModule giftsModule,
    ISideCharacterQuestsNotificationsModule notificationsModule, ISideCharacterQuestsLauncher launcher, ISaveStateProvider saveStateProvider) : IDisposable
{
    private IReadOnlyList<SideCharacterQuestsCard> _cards = [];
    private bool _isFactsViewOpen;

    public void Initialize()
    {
        _cards = window.InstantiateCharacterCards();
        scroll.Changed += OnSlideToCharacterQuestsCard;
        scroll.Rested += OnRest;
        centerDisplay.OnCharacterSelected += OnSelectCharacter;
        factsView.OnBackButtonClicked += OnBackToList;
        launcher.OnSideCharacterQuestCompleted += OnStoryEnded;
        launcher.OnSideCharacterQuestLaunched += OnStoryBegun;
        charactersListView.ShowForce();
        factsView.HideImmediately();
        if (FindFirst() is { } first)
            scroll.ShowAtOnce(first.SceneObject);
    }

    public void Dispose()
    {
        launcher.OnSideCharacterQuestCompleted -= OnStoryEnded;
        launcher.OnSideCharacterQuestLaunched -= OnStoryBegun;
    }

    /// <summary>Who has a present comes first, then who is telling a story, then who could tell one.</summary>
    private SideCharacterQuestsCard? FindFirst() =>
        (giftsModule.TryGetCharacterWithGift(out var generous) ? _cards.FirstOrDefault(card => card.CharacterId == generous) : null)
        ?? _cards.FirstOrDefault(card => notificationsModule.IsCharacterWithActiveSideQuest(card.CharacterId))
        ?? _cards.LastOrDefault(card => saveStateProvider.SideCharacterQuestsSave.IsCharacterUnlocked(card.CharacterId)) ?? _cards.FirstOrDefault();

    private SideCharacterQuestsCard? FindCard(SceneObject item) => _cards.FirstOrDefault(card => card.SceneObject == item);

    private void OnSlideToCharacterQuestsCard(SceneObject item)
    {
        // A row that was still on its way when somebody was pressed leaves them alone.
        if (_isFactsViewOpen || FindCard(item) is not { } card)
            return;
        if (card.IsFake)
            centerDisplay.SetFakeCharacter();
        else
            centerDisplay.SetCharacter(card.CharacterId);
        factsView.SetData(card.CharacterId);
    }

    /// <summary>Whoever only flew by is still new.</summary>
    private void OnRest(SceneObject item)
    {
        if (FindCard(item) is { } card && notificationsModule.IsNewCharacter(card.CharacterId))
            notificationsModule.MarkCharacterAsShownInDialog(card.CharacterId);
    }

    private void OnSelectCharacter(int characterId)
    {
        if (_isFactsViewOpen)
            return;
        _isFactsViewOpen = true;
        centerDisplay.SetFactState();
        charactersListView.Hide().Forget();
        factsView.Show().Forget();
    }

    private void OnBackToList()
    {
        if (!_isFactsViewOpen)
            return;
        _isFactsViewOpen = false;
        centerDisplay.SetCharactersListState();
        factsView.Hide().Forget();
        charactersListView.Show().Forget();
        if (scroll.Current is { } current && FindCard(current)?.CharacterId != factsView.CharacterId)
            OnSlideToCharacterQuestsCard(current);
    }

    /// <summary>Its last picture was seen in front of this window.</summary>
    private void OnStoryEnded(string questId) => factsView.SetData(factsView.CharacterId);

    /// <summary>The next one may have waited for that.</summary>
    private void OnStoryBegun(ISideCharacterQuest quest) => factsView.SetData(factsView.CharacterId);
}
