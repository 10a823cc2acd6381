using Orvat.Framework;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>
/// What is to be shown to the player when nothing else goes on. It waits for the next scene of the story, which decides on the order and
/// shows one after the other.
/// </summary>
public interface IStoryPointEvents : IModule
{
    /// <summary>A scene is about to take over what waits: what is added now belongs to it.</summary>
    event Action? OnStartInitStoryPointEventsController;

    event Action? OnStoryPointEventsQueueClear;

    /// <summary>The last moment to take back what makes no sense any more.</summary>
    event Action? OnBeforeRunStoryPointEvents;

    bool IsStoryPointEventsRunning { get; set; }

    /// <summary>Whether the player has to wait for the story. What is told once the HUD is there, such as notes, keeps nobody from going on.</summary>
    bool HasStoryTheSay { get; }

    /// <summary>
    /// Whether one more window may open by itself. A visit stays calm: from coming to a place to coming to the next one there are few of them, and the rest
    /// stays due.
    /// </summary>
    bool HasRoomForWindow { get; }

    /// <summary>Those that no scene has taken over yet.</summary>
    IReadOnlyList<IStoryPointEvent> StoryPointEventsList { get; }

    /// <param name="isAddSameTypeEventAllowed">If false, nothing is added while one of the same type waits for a scene.</param>
    void AddStoryPointEvent(IStoryPointEvent storyPointEvent, bool isAddSameTypeEventAllowed);

    /// <summary>Lets the open scene show at once what waits. What is added while a scene shows events is dropped at their end without this call.</summary>
    /// <param name="needWightViewStackRelease">Whether it first waits until no window is open.</param>
    void RunStoryPointEventsForcefully(bool needWightViewStackRelease);

    /// <summary>The player comes to a place that is no scene of the story.</summary>
    void BeginVisit();

    /// <summary>A window opens by itself.</summary>
    void CountWindow();

    void ClearEvents();

    void ClearEventsExcludeType(StoryPointEventType storyPointEventType);

    /// <summary>Drops the events of exactly this class.</summary>
    void ExcludeEventsOfType<T>() where T : IStoryPointEvent;

    /// <summary>Whether the open scene has taken over such an event and not begun it.</summary>
    bool IsEventTypeInQueue(StoryPointEventType storyPointEventType);

    /// <summary>Asks about those that no scene has taken over yet.</summary>
    bool Any(Func<IStoryPointEvent, bool> predicate);

    /// <summary>Asks about those that a scene has taken over.</summary>
    bool AnyInQueue(Func<IStoryPointEvent, bool> predicate);
}
