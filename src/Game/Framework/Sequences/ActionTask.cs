namespace Orvat.Framework.Core;

/// <summary>The base of steps that complete through callbacks, at once or frames later. By itself it does nothing else.</summary>
public abstract class ActionTask(Action? onStart = null, Action? onComplete = null) : IActionTask
{
    public event Action<ActionTask>? OnElementStart;

    public event Action<ActionTask>? OnElementComplete;

    public virtual void Execute()
    {
        InvokeStart();
        InvokeComplete();
    }

    protected virtual void InvokeStart()
    {
        onStart?.Invoke();
        OnElementStart?.Invoke(this);
    }

    protected virtual void InvokeComplete()
    {
        onComplete?.Invoke();
        OnElementComplete?.Invoke(this);
    }
}
