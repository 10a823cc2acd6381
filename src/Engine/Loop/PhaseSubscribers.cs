namespace Engine;

/// <summary>The subscribers of one phase by order, then by age. Who comes during a run is first called in the next one.</summary>
internal sealed class PhaseSubscribers
{
    private readonly List<Subscription> _subscriptions = [];
    private Subscription[] _running = [];
    private bool _isChanged;

    public IDisposable Add(Action action, int order)
    {
        var subscription = new Subscription(this, action, order);
        var place = _subscriptions.FindLastIndex(other => other.Order <= order) + 1;
        _subscriptions.Insert(place, subscription);
        _isChanged = true;
        return subscription;
    }

    public void Clear()
    {
        _subscriptions.Clear();
        _isChanged = true;
    }

    /// <summary>Runs the subscribers whose order is at least <paramref name="from"/> and below <paramref name="below"/>.</summary>
    public void Run(int from, int below)
    {
        if (_isChanged)
        {
            _running = [.. _subscriptions];
            _isChanged = false;
        }
        foreach (var subscription in _running)
        {
            if (!subscription.IsActive || subscription.Order < from || subscription.Order >= below)
                continue;
            try
            {
                subscription.Action();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }

    private sealed class Subscription(PhaseSubscribers owner, Action action, int order) : IDisposable
    {
        public Action Action { get; } = action;
        public int Order { get; } = order;
        public bool IsActive { get; private set; } = true;

        public void Dispose()
        {
            if (!IsActive)
                return;
            IsActive = false;
            owner._subscriptions.Remove(this);
            owner._isChanged = true;
        }
    }
}
