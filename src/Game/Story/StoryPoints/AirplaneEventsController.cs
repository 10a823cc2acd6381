using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>Shows the events of the story at a place beyond the island. What belongs to home waits until the player is back there.</summary>
public sealed class AirplaneEventsController : StoryPointEventsController
{
    protected override void AddStartStoryPointEvents()
    {
        Module.AddStoryPointEvent(new ActivateTriggerStoryPointEvent(), false);
        Module.AddStoryPointEvent(new UpdateHudVisibilityStoryPointEvent(true), true);
        Module.AddStoryPointEvent(new UpdateQuestGiverBubblesVisibilityStoryPointEvent(true), true);
    }

    protected override void OnEmptyExecutorEncountered(IStoryPointEvent storyPointEvent) => Module.KeepForNextScene(storyPointEvent);

    protected override void OnSceneLoadStartHandler(ISceneData sceneData)
    {
        if (Module.IsStoryPointEventsRunning)
        {
            Module.ClearEvents();
            WasStoryPointsEventsClearedBySceneLoad = true;
        }
        Module.PassOnKeptEvents();
    }
}
