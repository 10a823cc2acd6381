namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>A point at a shared value: the one it has when the animation is built, whatever becomes of it later.</summary>
public abstract class PointReference<TAsset, T> : ITweenPointsData<T> where TAsset : DataAsset where T : struct
{
    public TAsset Reference { get; set; } = null!;

    public IValueWrapper<T> GetValueWrapper() => new ValueWrapper<T>(Read(Reference));

    protected abstract T Read(TAsset reference);
}
