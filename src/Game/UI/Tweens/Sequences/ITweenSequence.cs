namespace Orvat.Framework.OrvatTween;

/// <summary>A running animation of one object. Calls chain; on one that is gone they do nothing.</summary>
public interface ITweenSequence
{
    bool IsPause { get; }

    /// <summary>Does not run after <see cref="GoToEnd"/> or <see cref="Stop"/>.</summary>
    ITweenSequence OnComplete(Action handler);

    /// <summary>When the target is destroyed, the animation counts as complete, or just ends.</summary>
    ITweenSequence MonitorTargetDestruction(bool isComplete);

    ITweenSequence GoToEnd();

    /// <summary>Starts from the beginning after some seconds.</summary>
    ITweenSequence Play(float delay);

    ITweenSequence Stop();

    ITweenSequence Pause();

    ITweenSequence Resume();

    /// <summary>Below 0 for ever.</summary>
    ITweenSequence SetLoops(int loops);

    bool IsComplete();
}

/// <summary>An authored animation, played on any object.</summary>
public interface ITweenSequenceData
{
    /// <summary>Where to write what only the running game knows, immediately before the sequence is created.</summary>
    T? GetValueObject<T>() where T : class;

    /// <param name="target">What is animated.</param>
    /// <param name="isTakingOver">Whether it goes on from where another animation was stopped, whatever its first points say.</param>
    ITweenSequence CreateTweenSequence(Transform target, bool isTakingOver = false);

    /// <summary>Ends when the animation is complete or killed.</summary>
    ValueTask PlayAsync(Transform target);

    /// <summary>As above; cancelling ends the animation where it is, and the wait without an error.</summary>
    ValueTask PlayAsync(Transform target, CancellationToken cancellation);
}

/// <summary>An animation together with the object it will play on.</summary>
public interface ITweenClip
{
    Transform Target { get; }

    T? GetValueObject<T>() where T : class;

    ITweenSequence CreateTween();

    ValueTask PlayAsync();

    ValueTask PlayAsync(CancellationToken cancellation);
}

public interface ITweenClipData
{
    ITweenClip CreateTweenClip(Transform target);
}
