namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>A point of an animation, ready to be compared with what is there.</summary>
public interface IValueWrapper<T>
{
    /// <param name="previousValue">What the point builds on: the property's value, or the point before.</param>
    T GetValue(T previousValue);
}
