using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.DailyReward.Impl;

/// <summary>Opens the window at home, and waits until it is closed.</summary>
public sealed class DailyRewardEventExecutor : WindowStoryPointEventExecutor<IDailyReward>
{
    private const string WINDOW_FROM = "city_auto";

    [Inject] private IDailyReward _dailyReward = null!;
    [Inject] private IViewStack _viewStack = null!;

    protected override Task Show(IDataProvider? data) =>
        _viewStack.ShowModalView(new ViewData(_dailyReward.WindowReference, LayersId.Main, new DataProvider(WINDOW_FROM)), hidePreviousView: true);
}
