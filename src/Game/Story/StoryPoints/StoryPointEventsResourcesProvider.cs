using Orvat.Framework;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>In which order the places of the story show their events.</summary>
public sealed class StoryPointEventsResourcesProvider : DataAsset
{
    [Authored] private IdMap<int, StoryPointEventTypesContainer> _storyPointEventTypeByStoryPoint = new();

    public IReadOnlyList<int> StoryPoints => _storyPointEventTypeByStoryPoint.Keys;

    public IReadOnlyList<StoryPointEventType> GetStoryPointEventTypes(int storyPointId) => _storyPointEventTypeByStoryPoint[storyPointId].Types;
}

public sealed class StoryPointEventTypesContainer
{
    [Authored] private List<StoryPointEventType> _types = [];

    public IReadOnlyList<StoryPointEventType> Types => _types;
}
