namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>
/// A point of an animation. As text: a value ("0 50 0", and "1.2" for all axes alike), "by 0 50 0" and "times 1.2" for one that
/// builds on the point before, or the id of a shared value.
/// </summary>
public interface ITweenPointsData<T> where T : struct
{
    /// <summary>Shared values are read now, others when the animation gets there.</summary>
    IValueWrapper<T> GetValueWrapper();

    static ITweenPointsData<T> Parse(string text) => (ITweenPointsData<T>)PointText.Parse(typeof(T), text);
}

/// <summary>A point of an animation, ready to be compared with what is there.</summary>
public interface IValueWrapper<T>
{
    /// <param name="previousValue">What the point builds on: the property's value, or the point before.</param>
    T GetValue(T previousValue);
}

public sealed class ValueWrapper<T>(T value) : IValueWrapper<T>
{
    public T GetValue(T previousValue) => value;
}

/// <summary>What a point does with the value before it.</summary>
public enum ValueInstallationWay
{
    Set = 0,
    Add = 1,
    Multiply = 2,
}
