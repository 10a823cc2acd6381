using Orvat.Framework;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>Opens a window when it is its turn.</summary>
public sealed class CreateViewStoryPointEvent(CreateViewMetaData metaData, Action? onComplete = null) : IStoryPointEvent
{
    private readonly DataProvider _dataProvider = new(metaData, onComplete);

    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_VIEW;

    public IDataProvider GetDataProvider() => _dataProvider;
}
