namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>The two ends of an entry; without a start it begins wherever the property is.</summary>
internal sealed record TweenValues<T>(IValueWrapper<T>? StartValueWrapper, IValueWrapper<T> EndValueWrapper) where T : struct
{
    public static TweenValues<T> Of(ITweenPointsData<T>[] points) => points switch
    {
        [var end] => new TweenValues<T>(null, end.GetValueWrapper()),
        [var start, var end] => new TweenValues<T>(start.GetValueWrapper(), end.GetValueWrapper()),
        _ => throw new InvalidOperationException("Expected one or two points!"),
    };
}
