/*
 * Gives field effects a common cycle of play, launch, stop and completion, with two events, a
 * delay and an auto-start flag. Despite its prefix it is an abstract class, so subclasses inherit
 * state such as the animator and the injected field. IsComplete is the one member declared
 * abstract here, so a concrete effect has to decide for itself when it is over.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Something seen on the field for a while: played by its owner, and gone when it is complete.</summary>
public abstract class IEffect : ILiveContent
{
    /// <summary>Without it the owner kills the effect.</summary>
    [Authored] public bool killAfterLifetime = true;

    [Authored] private bool _isAutoStart = true;
    /// <summary>
    /// Filled by injection; the null! only silences the nullable check, so nothing may read it
    /// earlier.
    /// </summary>
    [Inject] private Match3Field _match3Field = null!;
    protected ContentAnimator? animator;

    public event Action? OnLaunch;
    public event Action? OnComplete;

    public bool IsAutoStart => _isAutoStart;

    public Match3Field Match3Field => _match3Field;

    /// <summary>
    /// The setter is private, so a subclass that overrides Play or Launch can change this value
    /// only through code of the base class.
    /// </summary>
    public bool IsStarted { get; private set; }

    /// <summary>Seconds between playing and the launch.</summary>
    public float Delay { get; set; }

    public abstract bool IsComplete();

    /// <summary>
    /// C# lets only the declaring class raise an event, so an override that should still notify
    /// listeners of OnLaunch has to call base.Launch().
    /// </summary>
    public virtual void Launch() => OnLaunch?.Invoke();

    public virtual void Play() => throw new NotImplementedException();

    public virtual void Stop() => throw new NotImplementedException();

    public void Repaint(ItemColor color) => throw new NotImplementedException();

    protected virtual void Logic() => throw new NotImplementedException();

    protected virtual void Complete() => throw new NotImplementedException();

    protected void DisposeSubscription() => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();

    protected override void OnStart() => throw new NotImplementedException();

    protected override void OnDisable() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    protected override void OnSceneObjectDestroyed() => throw new NotImplementedException();
}
