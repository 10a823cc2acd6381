namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <inheritdoc cref="IStoryPointEvents"/>
public sealed class StoryPointEventsModule(StoryPointEventsResourcesProvider resourcesProvider) : IStoryPointEvents
{
    private const int MostWindowsOfVisit = 2;

    /// <summary>By story point, then by type; the lowest comes first.</summary>
    private readonly Dictionary<int, Dictionary<StoryPointEventType, int>> _priorities = resourcesProvider.StoryPoints.ToDictionary(
        storyPoint => storyPoint,
        storyPoint => resourcesProvider.GetStoryPointEventTypes(storyPoint).Types.Distinct().Index().ToDictionary(type => type.Item, type => type.Index));

    private readonly List<IStoryPointEvent> _pending = [];

    /// <summary>What the open scene has taken over, the next one first.</summary>
    private readonly List<IStoryPointEvent> _queue = [];

    /// <summary>What the open scene can't show, for the next one.</summary>
    private readonly List<IStoryPointEvent> _kept = [];
    private int _windowsOfVisit;

    public event Action? OnStartInitStoryPointEventsController;

    public event Action? OnStoryPointEventsQueueClear;

    public event Action? OnStoryPointEventAdded;

    public event Action? OnBeforeRunStoryPointEvents;

    /// <summary>Told whether to wait until no window is open.</summary>
    public event Action<bool>? OnRunStoryPointEventsForcefully;

    public bool IsStoryPointEventsRunning { get; set; }

    public bool HasStoryTheSay => IsStoryPointEventsRunning && !WasHudShown;

    /// <summary>In the open scene.</summary>
    public bool WasHudShown { get; set; }

    public bool HasRoomForWindow => _windowsOfVisit < MostWindowsOfVisit;

    public IReadOnlyList<IStoryPointEvent> StoryPointEventsList => _pending;

    /// <summary>That of the open scene.</summary>
    public StoryPointEventsController? CurrentStoryPointEventsController
    {
        get;
        set
        {
            field = value;
            WasHudShown = false;
            if (value is not null)
                BeginVisit();
        }
    }

    public void AddStoryPointEvent(IStoryPointEvent storyPointEvent, bool isAddSameTypeEventAllowed)
    {
        if (!isAddSameTypeEventAllowed && Any(waiting => waiting.StoryPointEventType == storyPointEvent.StoryPointEventType))
            return;
        _pending.Add(storyPointEvent);
        OnStoryPointEventAdded?.Invoke();
    }

    public void RunStoryPointEventsForcefully(bool needWightViewStackRelease) => OnRunStoryPointEventsForcefully?.Invoke(needWightViewStackRelease);

    public void BeginVisit() => _windowsOfVisit = 0;

    public void CountWindow() => _windowsOfVisit++;

    /// <summary>Counts the window that an event of the story opens, or says that it must wait for another visit.</summary>
    public bool TryOpenWindow(int storyPointId, IStoryPointEvent storyPointEvent)
    {
        var (type, windows) = (storyPointEvent.StoryPointEventType, resourcesProvider.GetStoryPointEventTypes(storyPointId));
        if (windows.WindowsThatWait.Contains(type) && !HasRoomForWindow)
            return false;
        if (windows.WindowsThatWait.Contains(type) || windows.Windows.Contains(type))
            CountWindow();
        return true;
    }

    public void ClearEvents()
    {
        _pending.Clear();
        _queue.Clear();
        OnStoryPointEventsQueueClear?.Invoke();
    }

    /// <summary>What the open scene has not begun waits for the next one.</summary>
    public void PassOnEvents()
    {
        _pending.AddRange(_queue);
        _queue.Clear();
    }

    /// <summary>A queue that is looked through again still has those that were kept before.</summary>
    public void KeepForNextScene(IStoryPointEvent storyPointEvent)
    {
        if (!_kept.Contains(storyPointEvent))
            _kept.Add(storyPointEvent);
    }

    public void PassOnKeptEvents()
    {
        _pending.AddRange(_kept);
        _kept.Clear();
    }

    public void ClearEventsExcludeType(StoryPointEventType storyPointEventType)
    {
        Drop(waiting => waiting.StoryPointEventType != storyPointEventType);
        if (_pending.Count == 0 && _queue.Count == 0)
            OnStoryPointEventsQueueClear?.Invoke();
    }

    public void ExcludeEventsOfType<T>() where T : IStoryPointEvent => Drop(waiting => waiting.GetType() == typeof(T));

    public bool IsEventTypeInQueue(StoryPointEventType storyPointEventType) =>
        CurrentStoryPointEventsController is not null && AnyInQueue(waiting => waiting.StoryPointEventType == storyPointEventType);

    public bool Any(Func<IStoryPointEvent, bool> predicate) => _pending.Concat(_kept).Any(predicate);

    public bool AnyInQueue(Func<IStoryPointEvent, bool> predicate) => _queue.Any(predicate);

    /// <summary>Hands over what waits, in the order of the story point and behind what it has already. It takes from the list what it begins.</summary>
    public List<IStoryPointEvent> GetEventsQueue(int storyPointId)
    {
        if (_pending.Count == 0)
            return _queue;
        if (_priorities.TryGetValue(storyPointId, out var priorities))
            _queue.AddRange(_pending.OrderBy(waiting => priorities.GetValueOrDefault(waiting.StoryPointEventType, int.MaxValue)));
        else
        {
            Log.Warning("#StoryPointEventsModule# Failed to sort events. Skipped.");
            _queue.AddRange(_pending);
        }
        _pending.Clear();
        return _queue;
    }

    public void InvokeStartInitStoryPointEventsController() => OnStartInitStoryPointEventsController?.Invoke();

    public void InvokeBeforeRunStoryPointEvents() => OnBeforeRunStoryPointEvents?.Invoke();

    private void Drop(Predicate<IStoryPointEvent> isUnwanted)
    {
        _pending.RemoveAll(isUnwanted);
        _queue.RemoveAll(isUnwanted);
    }
}
