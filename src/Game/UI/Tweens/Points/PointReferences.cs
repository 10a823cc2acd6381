namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>A point at a shared value: the one it has when the animation is built, whatever becomes of it later.</summary>
public abstract class PointReference<TAsset, T> : ITweenPointsData<T> where TAsset : DataAsset where T : struct
{
    public TAsset Reference { get; set; } = null!;

    public IValueWrapper<T> GetValueWrapper() => new ValueWrapper<T>(Read(Reference));

    protected abstract T Read(TAsset reference);
}

public sealed class ColorPointReference : PointReference<ColorReference, Color>
{
    protected override Color Read(ColorReference reference) => reference.Value;
}

public sealed class FloatPointReference : PointReference<FloatReference, float>
{
    protected override float Read(FloatReference reference) => reference.Value;
}

public sealed class RectPointReference : PointReference<RectReference, Rect>
{
    protected override Rect Read(RectReference reference) => reference.Value;
}

/// <summary>Takes x and y of a shared place in space.</summary>
public sealed class Vector2PointReference : PointReference<Vector3Reference, Vector2>
{
    protected override Vector2 Read(Vector3Reference reference) => new(reference.Value.X, reference.Value.Y);
}

public sealed class FlatPointReference : PointReference<Vector2Reference, Vector2>
{
    protected override Vector2 Read(Vector2Reference reference) => reference.Value;
}

public sealed class Vector3PointReference : PointReference<Vector3Reference, Vector3>
{
    protected override Vector3 Read(Vector3Reference reference) => reference.Value;
}
