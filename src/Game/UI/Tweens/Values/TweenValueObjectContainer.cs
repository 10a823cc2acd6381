namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>An animation that may take values from the running game.</summary>
public abstract class TweenValueObjectContainer : DataAsset
{
    [Authored] private ValueObject? _valueObject = null;

    /// <summary>None when the animation has no value object, or one of another kind.</summary>
    public T? GetValueObject<T>() where T : class => _valueObject as T;
}
