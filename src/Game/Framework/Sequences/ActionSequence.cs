namespace Orvat.Framework;

/// <summary>Authored steps that run one after the other. It forgets its callback when it has run.</summary>
public class ActionSequence<T> : IAction where T : class, IAction
{
    [Authored] private List<T?> _sequence = [];

    private Action? _completeHandler;
    private Queue<T>? _queue;
    private bool _isStopped;

    public List<T> Sequence => [.. _sequence.OfType<T>()];

    public T? CurrentExecutingAction { get; private set; }

    public IAction OnComplete(Action completeHandler)
    {
        _completeHandler = completeHandler;
        return this;
    }

    public void Init() => Reset();

    public void Execute()
    {
        if (_queue is not null)
        {
            Log.Error($"It is impossible to execute {this} because it is already running");
            return;
        }
        _queue = new Queue<T>(Sequence);
        MoveNext();
    }

    /// <summary>Lets the running action end and starts no further one. The sequence must be reset before it can run again.</summary>
    public void Stop() => _isStopped = true;

    public void Reset()
    {
        _queue = null;
        CurrentExecutingAction = null;
        _completeHandler = null;
        _isStopped = false;
    }

    private void MoveNext()
    {
        if (_isStopped)
        {
            _isStopped = false;
            return;
        }
        if (_queue is not null && _queue.TryDequeue(out var action))
        {
            CurrentExecutingAction = action;
            action.OnComplete(MoveNext);
            action.Execute();
            return;
        }
        if (_completeHandler is null)
            Log.Warning("Complete handler is null");
        _completeHandler?.Invoke();
        Reset();
    }
}
