/*
 * Shows the start window of the next level once the home scene has loaded. The scene event leads
 * to OnLoadComplete, which filters out other scenes and returns after a win, and then to a wait
 * for running story events. RoadPlayButton calls OfferLevel directly, without these checks.
 */
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.LevelsRoad.Impl;

/// <summary>Offers the next level to whoever comes home, but not again to those who were offered it right after a win and wanted to rest.</summary>
public sealed class RoadGuide(
    IScenes scenes, ICitySceneController home, IGoal goal, ILevelSelectors levelSelectors, IMatch3Module match3Module, IStoryPointEvents storyPointEvents,
    IViewStack viewStack) : IInitializable, IDisposable
{
    private const string From = "city";

    public void Initialize() => scenes.OnLoadLevelComplete += OnLoadComplete;

    public void Dispose() => scenes.OnLoadLevelComplete -= OnLoadComplete;

    public void OfferLevel() => levelSelectors.ShowGoalLevelStartView(goal, From);

    private void OnLoadComplete(ISceneLoadData loaded)
    {
        if (loaded == home.CitySceneLoadData && !match3Module.IsAllTargetsReached)
            OfferLevelAfterTheStory().Forget();
    }

    private async Task OfferLevelAfterTheStory()
    {
        await Wait.While(() => storyPointEvents.IsStoryPointEventsRunning);
        // All this is checked after the wait, during which the player may have left home or opened
        // a window that the offer would cover.
        if (home.IsCitySceneOpened() && !scenes.IsLoading && viewStack.CurrentGuiItem.CurrentValue is null)
            OfferLevel();
    }
}
