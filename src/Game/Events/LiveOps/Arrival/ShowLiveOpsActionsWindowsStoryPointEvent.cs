using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>An event's window that was asked for, and has its turn when the player is free.</summary>
public sealed class ShowLiveOpsActionsWindowsStoryPointEvent(BaseLiveOpsAction liveOpsAction, OfferWindowAnalyticsData offerWindowAnalyticsData) : IStoryPointEvent
{
    private readonly DataProvider _dataProvider = new(liveOpsAction, offerWindowAnalyticsData);

    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_LIVE_OPS_ACTIONS_WINDOWS;

    public IDataProvider GetDataProvider() => _dataProvider;
}

public sealed class ShowLiveOpsActionsWindowPointEventExecutor : WindowStoryPointEventExecutor<LiveOpsActionsLauncher>
{
    protected override async Task Show(IDataProvider? data)
    {
        if (data?.GetData<BaseLiveOpsAction>() is { IsFinished: false } action && data.GetData<OfferWindowAnalyticsData>() is { } analyticsData)
            await action.ShowWindowAsync(analyticsData, needWaitForViewStackRelease: true, hidePreviousView: true, LayersId.Main);
    }
}
