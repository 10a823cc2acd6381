using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>The story takes the HUD away, or gives it back.</summary>
public sealed class UpdateHudVisibilityStoryPointEvent(bool isVisible) : IStoryPointEvent
{
    private readonly DataProvider _dataProvider = new(isVisible);

    public StoryPointEventType StoryPointEventType => StoryPointEventType.UPDATE_HUD_VISIBILITY;

    public IDataProvider GetDataProvider() => _dataProvider;
}

/// <summary>Lets a running cutscene keep the story's other events from changing the HUD.</summary>
public sealed class UpdateHudStoryPointEventLocker
{
    public bool IsUpdateHudStoryPointEventLocked { get; set; }
}
