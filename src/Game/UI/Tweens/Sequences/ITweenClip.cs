namespace Orvat.Framework.OrvatTween;

/// <summary>An animation together with the object it will play on.</summary>
public interface ITweenClip
{
    Transform Target { get; }

    T? GetValueObject<T>() where T : class;

    ITweenSequence CreateTween();

    ValueTask PlayAsync();

    ValueTask PlayAsync(CancellationToken cancellation);
}
