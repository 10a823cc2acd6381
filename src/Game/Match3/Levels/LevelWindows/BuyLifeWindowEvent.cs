using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using R3;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>The player comes home without a life to play with, and hasn't heard yet where to find one.</summary>
public sealed class ShowBuyLifeWindowEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_BUY_LIFE_WINDOW;

    public IDataProvider? GetDataProvider() => null;
}

/// <inheritdoc cref="ShowBuyLifeWindowEvent"/>
public sealed class BuyLifeWindowEventExecutor : FrameworkBehaviour<LevelSelectorsModule>, IStoryPointEventExecutor
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => IsCompleted = false;

    public void StartEvent()
    {
        if (_levelSelectors.IsLevelStartConditionCompleted)
            IsCompleted = true;
        else
            Show().Forget();
    }

    private async Task Show()
    {
        try
        {
            await _levelSelectors.ShowBuyLifeWindow(null);
        }
        finally
        {
            IsCompleted = true;
        }
    }
}
