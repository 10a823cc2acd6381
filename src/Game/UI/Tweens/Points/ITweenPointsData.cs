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
