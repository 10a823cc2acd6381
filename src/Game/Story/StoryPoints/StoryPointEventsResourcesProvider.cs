using Orvat.Framework;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>In which order the places of the story show their events.</summary>
public sealed class StoryPointEventsResourcesProvider : DataAsset
{
    [Authored] private IdMap<int, StoryPointEventTypesContainer> _storyPointEventTypeByStoryPoint = new();

    public IReadOnlyList<int> StoryPoints => _storyPointEventTypeByStoryPoint.Keys;

    /// <summary>None for a place that nobody knows.</summary>
    public StoryPointEventTypesContainer GetStoryPointEventTypes(int storyPointId) =>
        _storyPointEventTypeByStoryPoint.TryGetValue(storyPointId, out var types) ? types : new StoryPointEventTypesContainer();
}

public sealed class StoryPointEventTypesContainer
{
    [Authored] private List<StoryPointEventType> _types = [];
    [Authored] private List<StoryPointEventType> _windows = [];
    [Authored] private List<StoryPointEventType> _windowsThatWait = [];

    /// <summary>In their order.</summary>
    public IReadOnlyList<StoryPointEventType> Types => _types;

    /// <summary>Those that open a window in any case.</summary>
    public IReadOnlyList<StoryPointEventType> Windows => _windows;

    /// <summary>Those that open one only while the visit is calm.</summary>
    public IReadOnlyList<StoryPointEventType> WindowsThatWait => _windowsThatWait;
}
