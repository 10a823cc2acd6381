using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.DailyReward.Impl;

/// <summary>Opens the window at home, and waits until it is closed.</summary>
public sealed class DailyRewardEventExecutor : FrameworkBehaviour<IDailyReward>, IStoryPointEventExecutor
{
    private const string WINDOW_FROM = "city_auto";

    [Inject] private IDailyReward _dailyReward = null!;
    [Inject] private IViewStack _viewStack = null!;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => IsCompleted = false;

    public void StartEvent() => Show().Forget();

    private async Task Show()
    {
        try
        {
            await _viewStack.ShowModalView(new ViewData(_dailyReward.WindowReference, LayersId.Main, new DataProvider(WINDOW_FROM)), hidePreviousView: true);
        }
        finally
        {
            // What waits behind it must have its turn.
            IsCompleted = true;
        }
    }
}
