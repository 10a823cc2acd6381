using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Gifts;
using Orvat.DeveVudodad.Gifts.Impl;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>Shows the events of the story at home.</summary>
public sealed class CityEventsController : StoryPointEventsController
{
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private IGiftsModule _gifts = null!;
    [Inject] private ICitySceneController _city = null!;

    protected override void AddStartStoryPointEvents()
    {
        Module.AddStoryPointEvent(new ActivateTriggerStoryPointEvent(), false);
        Module.AddStoryPointEvent(new CompleteAutoTestStoryPointEvent(), false);
        Module.AddStoryPointEvent(new UpdateHudVisibilityStoryPointEvent(true), true);
        Module.AddStoryPointEvent(new UpdateQuestGiverBubblesVisibilityStoryPointEvent(true), true);
        Module.AddStoryPointEvent(new UnlockCameraMovementStoryPointEvent(), true);
        foreach (var gift in _gifts.GiftsToGive.Where(gift => !_gifts.WasGiftReceived(gift.Id) && !IsGiftWaiting(gift.Id)).ToList())
            Module.AddStoryPointEvent(new SendGiftsStoryPointEvent(gift), true);
        Module.AddStoryPointEvent(new ShowLiveOpsEventsStoryPointEvent(), false);
    }

    /// <summary>Since a visit that had no room for it, whose place a second one would take too.</summary>
    private bool IsGiftWaiting(string giftId)
    {
        return Module.Any(IsIt) || Module.AnyInQueue(IsIt);

        bool IsIt(IStoryPointEvent waiting) => waiting is SendGiftsStoryPointEvent gift && gift.GiftId == giftId;
    }

    protected override void OnSceneLoadStartHandler(ISceneData sceneData)
    {
        if (!Module.IsStoryPointEventsRunning)
            return;
        if (!_cutScenes.IsPlaying && sceneData.SceneGuid != _city.CitySceneLoadData?.SceneData.SceneGuid)
        {
            Module.ClearEvents();
            return;
        }
        // The story goes on elsewhere and comes back, or home begins anew.
        Module.PassOnEvents();
        WasStoryPointsEventsClearedBySceneLoad = true;
    }

    protected override void OnEmptyExecutorEncountered(IStoryPointEvent storyPointEvent) =>
        Log.Exception(new InvalidOperationException($"City event executor is null {storyPointEvent.GetType().Name}!"));
}
