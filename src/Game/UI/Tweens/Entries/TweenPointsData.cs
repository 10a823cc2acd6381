namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>An entry that leads a property to a point, or from one point to another.</summary>
public abstract class TweenPointsData<T> : TweenData, IAfterLoading where T : struct
{
    public ITweenPointsData<T>[] Points { get; set; } = [];

    public void AfterLoading()
    {
        if (!ValidatePoints(Points))
            throw new FormatException($"{Points.Length} points are not what a {GetType().Name} takes");
    }

    public virtual bool ValidatePoints(ITweenPointsData<T>[] points) => points.Length is 1 or 2;

    protected IValueWrapper<T>[] GetValueWrappers() => Array.ConvertAll(Points, point => point.GetValueWrapper());

    /// <summary>For tweens that know only one point and need it before they start.</summary>
    protected T GetSingleValue(T previousValue) => Points.Length == 1
        ? Points[0].GetValueWrapper().GetValue(previousValue)
        : throw new InvalidOperationException($"{GetType().Name} should only contain one value!");
}
