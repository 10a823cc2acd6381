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

public sealed class ColorPointValue : PointValue<Color>
{
    protected override Color Add(Color value, Color previous) =>
        new(value.R + previous.R, value.G + previous.G, value.B + previous.B, value.A + previous.A);

    protected override Color Multiply(Color value, Color previous) =>
        new(value.R * previous.R, value.G * previous.G, value.B * previous.B, value.A * previous.A);
}

public sealed class FloatPointValue : PointValue<float>
{
    protected override float Add(float value, float previous) => value + previous;

    protected override float Multiply(float value, float previous) => value * previous;
}

public sealed class RectPointValue : ITweenPointsData<Rect>, IValueWrapper<Rect>
{
    public Rect Value { get; set; }

    public IValueWrapper<Rect> GetValueWrapper() => this;

    public Rect GetValue(Rect previousValue) => Value;
}

public sealed class Vector2PointValue : PointValue<Vector2>
{
    protected override Vector2 Add(Vector2 value, Vector2 previous) => value + previous;

    protected override Vector2 Multiply(Vector2 value, Vector2 previous) => value * previous;
}

public sealed class Vector3PointValue : PointValue<Vector3>
{
    protected override Vector3 Add(Vector3 value, Vector3 previous) => value + previous;

    protected override Vector3 Multiply(Vector3 value, Vector3 previous) => value * previous;
}
