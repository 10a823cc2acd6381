using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Lets the place where the player is show what events have to tell, whenever one begins or ends. The last place that opened counts.</summary>
public sealed class LiveOpsEventsActivator(
    LiveOpsActionsLauncher liveOpsActionsLauncher, IStoryPointEvents storyPointEvents, IInAppPurchasesModule purchases, IScenes scenes)
    : ILiveOpsEventsActivator, IInitializable, IDisposable
{
    private readonly List<LiveOpsEventsExecutorsActivator> _executorsActivatorsStack = [];

    public bool IsLiveOpsEventsRunning => CurrentEventsExecutorsActivator?.IsEventsInProcess == true;

    public LiveOpsEventsExecutorsActivator? CurrentEventsExecutorsActivator => _executorsActivatorsStack.LastOrDefault(place => !place.IsDestroyed);

    public void Initialize()
    {
        liveOpsActionsLauncher.OnActionLaunched += OnActionLaunched;
        liveOpsActionsLauncher.OnActionFinished += Run;
        foreach (var action in liveOpsActionsLauncher.LaunchedActions)
            action.OnActionTimerFinished += Run;
    }

    public void Dispose()
    {
        liveOpsActionsLauncher.OnActionLaunched -= OnActionLaunched;
        liveOpsActionsLauncher.OnActionFinished -= Run;
        foreach (var action in liveOpsActionsLauncher.LaunchedActions)
            action.OnActionTimerFinished -= Run;
    }

    /// <param name="needWaitStoryPointEvents">Not from the story itself, which would wait for its own end.</param>
    public async Task RunEventsAsync(bool needWaitStoryPointEvents)
    {
        if (needWaitStoryPointEvents)
            // On the way home the story pauses, and goes on there.
            await Wait.While(() => storyPointEvents.IsStoryPointEventsRunning || scenes.IsLoading);
        await Wait.While(() => purchases.IsInProgress || purchases.IsPurchaseRewardUiBlocking);
        await Wait.While(() => IsLiveOpsEventsRunning);
        if (CurrentEventsExecutorsActivator is { } place)
            await place.RunEventsAsync();
    }

    public bool NeedShowAnyActionWindow() => CurrentEventsExecutorsActivator?.NeedShowAnyActionWindow() == true;

    public void SetEventsExecutorsActivator(LiveOpsEventsExecutorsActivator activator) => _executorsActivatorsStack.Add(activator);

    public void ResetEventsExecutorsActivator(LiveOpsEventsExecutorsActivator activator) => _executorsActivatorsStack.Remove(activator);

    private void OnActionLaunched(BaseLiveOpsAction action)
    {
        // It may stay for a last show.
        action.OnActionTimerFinished += Run;
        Run(action);
    }

    private void Run(BaseLiveOpsAction action) => RunEventsAsync(needWaitStoryPointEvents: true).Forget();
}
