using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>Runs the events of one type in a scene, one after the other. It gets the event's data before it starts.</summary>
public interface IStoryPointEventExecutor : IDataConsumer
{
    void StartEvent();

    bool IsCompleted { get; }

    /// <summary>Drops all events that still wait when it becomes true; none where that cannot happen.</summary>
    ReadOnlyReactiveProperty<bool>? IsCancelled { get; }
}
