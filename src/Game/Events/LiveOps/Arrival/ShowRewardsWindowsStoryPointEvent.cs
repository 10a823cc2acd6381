using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Events have paid for what nobody had taken.</summary>
public sealed class ShowRewardsWindowsStoryPointEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_REWARDS_WINDOWS;

    public IDataProvider? GetDataProvider() => null;
}

public sealed class ShowRewardsWindowsStoryPointEventExecutor : WindowStoryPointEventExecutor<LeftRewards>
{
    [Inject] private LeftRewards _leftRewards = null!;
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private SceneObject _window = null!;

    protected override async Task Show(IDataProvider? data)
    {
        if (_leftRewards.Untold is not { Count: > 0 } rewards)
            return;
        await _viewStack.ShowModalView(new ViewData(_window, LayersId.Windows, new DataProvider(rewards)), hidePreviousView: true);
        _leftRewards.MarkAsTold(rewards);
    }
}
