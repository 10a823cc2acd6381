using Orvat.DeveVudodad.City;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>Names what at a place of the story may want something from the player.</summary>
public sealed class PlacedQuestGivers : Component, IQuestGiversObjectsProvider
{
    [Authored] private List<SceneObject> _objects = [];

    public IEnumerable<SceneObject> QuestGiversObjects => _objects;
}
