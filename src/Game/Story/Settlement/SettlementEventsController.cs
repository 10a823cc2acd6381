using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.StoryPoints.Impl;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Shows the events of the story in the settlement, as soon as they come. What can only be shown elsewhere is kept for the next scene.</summary>
public sealed class SettlementEventsController : StoryPointEventsController
{
    protected override void AddStartStoryPointEvents() => Module.AddStoryPointEvent(new UpdateHudVisibilityStoryPointEvent(true), true);

    protected override void OnStart()
    {
        base.OnStart();
        Module.OnStoryPointEventAdded += RunAtOnce;
    }

    protected override void OnDestroy()
    {
        if (Container is not null)
            Module.OnStoryPointEventAdded -= RunAtOnce;
        base.OnDestroy();
    }

    protected override void OnSceneLoadStartHandler(ISceneData sceneData)
    {
        if (Module.IsStoryPointEventsRunning)
        {
            Module.ClearEvents();
            WasStoryPointsEventsClearedBySceneLoad = true;
        }
        Module.OnStoryPointEventAdded -= RunAtOnce;
        Module.PassOnKeptEvents();
    }

    protected override void OnEmptyExecutorEncountered(IStoryPointEvent storyPointEvent) => Module.KeepForNextScene(storyPointEvent);

    private void RunAtOnce() => Module.RunStoryPointEventsForcefully(false);
}
