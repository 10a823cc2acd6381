namespace Engine;

/// <summary>Whatever can be destroyed while others still refer to it: scene objects, components, loaded assets.</summary>
public abstract class EngineObject
{
    private CancellationTokenSource? _destruction;
    private Action? _destroyed;

    /// <summary>True from the moment the object is gone. Ask <see cref="Existence.Exists"/> when it may also never have been set.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>Raised once when the object is destroyed; at once for a handler that comes later.</summary>
    public event Action Destroyed
    {
        add
        {
            if (IsDestroyed)
                value();
            else
                _destroyed += value;
        }
        remove => _destroyed -= value;
    }

    /// <summary>Cancelled when the object is destroyed: give it to waits that must not outlive it.</summary>
    public CancellationToken DestroyToken
    {
        get
        {
            if (_destruction is null)
            {
                _destruction = new CancellationTokenSource();
                if (IsDestroyed)
                    _destruction.Cancel();
            }
            return _destruction.Token;
        }
    }

    /// <summary>How errors and logs name the object.</summary>
    protected abstract string DebugName { get; }

    public override string ToString() => IsDestroyed ? $"{DebugName} (destroyed)" : DebugName;

    protected void MarkDestroyed()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        var destroyed = _destroyed;
        _destroyed = null;
        destroyed?.Invoke();
        _destruction?.Cancel();
    }

    protected internal void ThrowIfDestroyed()
    {
        if (IsDestroyed)
            throw new DestroyedException(this);
    }
}
