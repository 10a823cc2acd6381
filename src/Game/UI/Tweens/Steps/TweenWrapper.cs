namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>A step that leads a property through points.</summary>
public abstract class TweenWrapper<T>(IValueWrapper<T>[] points, bool isDependent) : ITween
{
    private Action? _onComplete;

    public bool IsDependent => isDependent;

    protected IValueWrapper<T>[] Points => points;

    public void OnComplete(Action handler) => _onComplete += handler;

    public abstract void GoToEnd();

    public abstract float Play(float rootDuration);

    public void Play() => Play(0);

    public abstract void Stop();

    public abstract void Pause();

    public abstract void Resume();

    /// <summary>A handler may play the step again, with handlers of its own.</summary>
    protected void InvokeComplete()
    {
        var completed = _onComplete;
        _onComplete = null;
        completed?.Invoke();
    }

    protected void ClearCompletionHandlers() => _onComplete = null;
}
