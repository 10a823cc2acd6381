using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <inheritdoc/>
public sealed class SideCharacterQuestsViewsModule(
    ISideCharacterQuestsLauncher launcher, IAssets assets, IViewStack viewStack, SideCharacterQuestsResourcesProvider resources,
    ICitySceneController city, ILiveOpsEventsActivator liveOpsEvents, ICutScenes cutScenes, IStoryPointEvents storyPointEvents,
    ISideCharacterTutorial tutorial)
    : ISideCharacterQuestsViewsModule
{
    private int _selections;

    public event Action<ISideCharacterQuest, string>? OnSideCharacterQuestSelected;

    private SideCharacterQuestsViewsProvider Views => assets.GetAsset(resources.ViewsProvider)!;

    public Task ShowFactStartWindow(ISideCharacterQuest sideCharacterQuest, string from, CancellationToken cancellation) => viewStack.ShowModalView(
        new ViewData(Views.FactStartViewReference, new DataProvider(sideCharacterQuest, new OfferWindowAnalyticsData(from)))).WaitAsync(cancellation);

    public Task ShowCharactersWindow(string from, string fromDetails, CancellationToken cancellation) => viewStack.ShowModalView(
        new ViewData(Views.CharacterWindowReference, new DataProvider(new OfferWindowAnalyticsData(from, FromDetails: fromDetails)))).WaitAsync(cancellation);

    public Task ShowStoryWindow(int characterId, string questId, string from, CancellationToken cancellation) => viewStack.ShowModalView(
        new ViewData(Views.StoryViewReference, LayersId.Windows, new DataProvider(characterId, questId, new OfferWindowAnalyticsData(from))), false).WaitAsync(cancellation);

    public void SelectSideQuestToPlay(string questId, string from) => Select(questId, from).Forget();

    private async Task Select(string questId, string from)
    {
        if (!launcher.LaunchedSideCharacterQuestsById.TryGetValue(questId, out var quest))
            throw new KeyNotFoundException($"#{nameof(SideCharacterQuestsViewsModule)}# Side quest {questId} isn't launched.");
        var selection = ++_selections;
        viewStack.Clear();
        if (!city.IsCitySceneOpened())
            await city.LoadCitySceneAsync();
        // Home has something to show first, and its events begin only after its scene counts as open.
        // The lesson that has led to the story counts as an event, too, and ends with it.
        await Wait.Until(() => city.IsCitySceneOpened() && (tutorial.IsTutorialInProcess || !storyPointEvents.IsStoryPointEventsRunning
            && !liveOpsEvents.IsLiveOpsEventsRunning && !cutScenes.IsPlaying && viewStack.CurrentViewWrapper is null));
        // The player has pressed again, or the quest has ended meanwhile.
        if (selection != _selections || !launcher.LaunchedSideCharacterQuestsById.ContainsKey(questId))
            return;
        if (quest.IsReadyForComplete())
            await ShowStoryWindow(quest.CharacterId, questId, from, default);
        else
            OnSideCharacterQuestSelected?.Invoke(quest, from);
    }
}
