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
