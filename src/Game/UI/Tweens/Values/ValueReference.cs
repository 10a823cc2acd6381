namespace Orvat.Framework.OrvatTween;

/// <summary>A shared value. Animations read it when they are built, so write it immediately before.</summary>
public abstract class ValueReference<T> : ValueReferenceBase, IValueReference<T> where T : struct
{
    public virtual T Value { get; set; }
}
