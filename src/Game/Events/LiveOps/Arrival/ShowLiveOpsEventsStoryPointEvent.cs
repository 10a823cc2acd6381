using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>The moment of a visit at which events have their turn.</summary>
public sealed class ShowLiveOpsEventsStoryPointEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_LIVE_OPS_EVENTS;

    public IDataProvider? GetDataProvider() => null;
}

public sealed class ShowLiveOpsEventsStoryPointEventExecutor : FrameworkBehaviour<LiveOpsEventsActivator>, IStoryPointEventExecutor
{
    [Inject] private LiveOpsEventsActivator _liveOpsEventsActivator = null!;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => IsCompleted = false;

    public void StartEvent() => Run().Forget();

    private async Task Run()
    {
        try
        {
            await _liveOpsEventsActivator.RunEventsAsync(needWaitStoryPointEvents: false);
        }
        finally
        {
            IsCompleted = true;
        }
    }
}
