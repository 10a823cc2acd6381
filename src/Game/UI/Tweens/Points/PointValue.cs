namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>A point with a value of its own.</summary>
public abstract class PointValue<T> : ITweenPointsData<T>, IValueWrapper<T> where T : struct
{
    public ValueInstallationWay InstallationWay { get; set; }

    public T Value { get; set; }

    public IValueWrapper<T> GetValueWrapper() => this;

    public T GetValue(T previousValue) => InstallationWay switch
    {
        ValueInstallationWay.Set => Value,
        ValueInstallationWay.Add => Add(Value, previousValue),
        ValueInstallationWay.Multiply => Multiply(Value, previousValue),
        _ => throw new ArgumentException($"ValueInstallationWay state {(int)InstallationWay} not found!"),
    };

    protected abstract T Add(T value, T previous);

    protected abstract T Multiply(T value, T previous);
}
