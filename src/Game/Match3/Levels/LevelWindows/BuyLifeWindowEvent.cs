using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>The player comes home without a life to play with, and hasn't heard yet where to find one.</summary>
public sealed class ShowBuyLifeWindowEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_BUY_LIFE_WINDOW;

    public IDataProvider? GetDataProvider() => null;
}

/// <inheritdoc cref="ShowBuyLifeWindowEvent"/>
public sealed class BuyLifeWindowEventExecutor : WindowStoryPointEventExecutor<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override Task Show(IDataProvider? data) => _levelSelectors.IsLevelStartConditionCompleted ? Task.CompletedTask : _levelSelectors.ShowBuyLifeWindow(null);
}
