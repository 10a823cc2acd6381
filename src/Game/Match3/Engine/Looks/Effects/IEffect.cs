using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Something seen on the field for a while: played by its owner, and gone when it is complete.</summary>
public abstract class IEffect : ILiveContent
{
    /// <summary>Without it the owner kills the effect.</summary>
    [Authored] public bool killAfterLifetime = true;

    [Authored] private bool _isAutoStart = true;
    [Inject] private Match3Field _match3Field = null!;
    protected ContentAnimator? animator;
    private IDisposable? _delaySubscription;

    public event Action? OnLaunch;
    public event Action? OnComplete;

    public bool IsAutoStart => _isAutoStart;

    public Match3Field Match3Field => _match3Field;

    public bool IsStarted { get; private set; }

    /// <summary>Seconds between playing and the launch.</summary>
    public float Delay { get; set; }

    public abstract bool IsComplete();

    public virtual void Launch() => OnLaunch?.Invoke();

    public virtual void Play()
    {
        if (IsStarted)
            return;
        IsStarted = true;
        CallAfter(Delay, Logic);
    }

    public virtual void Stop()
    {
        DisposeSubscription();
        IsStarted = false;
    }

    public void Repaint(ItemColor color)
    {
        foreach (var view in SceneObject.GetComponentsInChildren<IColoredView>(includeInactive: true))
            view.SetColor(color);
    }

    protected virtual void Logic()
    {
        DisposeSubscription();
        // An effect may end within its launch, so its place must be settled before.
        if (SceneObject.Parent is null && _match3Field.SceneFolder.OrNone() is { } folder)
            SceneObject.SetParent(folder.SceneObject);
        SceneObject.SetActive(true);
        Launch();
    }

    protected virtual void Complete()
    {
        OnComplete?.Invoke();
        if (killAfterLifetime)
            Kill();
    }

    /// <summary>Calls at once when there is nothing to wait for. <see cref="Stop"/> ends the wait.</summary>
    protected void CallAfter(float seconds, Action action)
    {
        DisposeSubscription();
        if (seconds > 0)
            _delaySubscription = GameTimer.After(seconds, action, owner: this);
        else
            action();
    }

    protected void DisposeSubscription()
    {
        _delaySubscription?.Dispose();
        _delaySubscription = null;
    }

    protected override void OnWake()
    {
        base.OnWake();
        animator = GetComponent<ContentAnimator>();
    }

    protected override void OnStart()
    {
        if (_isAutoStart && Pooling == Pooling.Disable)
            Play();
    }

    protected override void OnKill()
    {
        Stop();
        base.OnKill();
    }

    protected override void OnSceneObjectDestroyed()
    {
        Stop();
        base.OnSceneObjectDestroyed();
    }
}

/// <summary>An effect that its owner may break off.</summary>
public abstract class IManualBreakEffect : IEffect
{
    public abstract void Break();
}
