namespace Orvat.Framework.OrvatTween;

/// <summary>An authored animation, played on any object.</summary>
public interface ITweenSequenceData
{
    /// <summary>Where to write what only the running game knows, immediately before the sequence is created.</summary>
    T? GetValueObject<T>() where T : class;

    ITweenSequence CreateTweenSequence(Transform target);

    /// <summary>Ends when the animation is complete or killed.</summary>
    ValueTask PlayAsync(Transform target);

    /// <summary>As above; cancelling ends the animation where it is, and the wait without an error.</summary>
    ValueTask PlayAsync(Transform target, CancellationToken cancellation);
}
