namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Plays the named states of a content.</summary>
public abstract class BaseContentAnimator : Component
{
    public abstract void Play(string stateName);

    public virtual void Stop()
    {
    }

    public abstract bool IsPlaying(string stateName);

    /// <summary>Plays the state; a routine that yields the answer goes on when it is over.</summary>
    public abstract RoutineWait PlayAndWait(string stateName);

    public abstract RoutineWait WaitForPlaying();

    public abstract void ResetAnimatorParameters();
}
