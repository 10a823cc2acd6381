using Orvat.Framework;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>Something that waits for its turn in the story.</summary>
public interface IStoryPointEvent
{
    StoryPointEventType StoryPointEventType { get; }

    /// <summary>What the scene's executor needs to know.</summary>
    IDataProvider? GetDataProvider();
}
