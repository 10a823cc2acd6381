namespace Orvat.Framework.OrvatTween;

/// <summary>Answers a value that may be shared.</summary>
public interface IValueReference<out T>
{
    T Value { get; }
}
