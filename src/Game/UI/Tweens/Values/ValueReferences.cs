namespace Orvat.Framework.OrvatTween;

/// <summary>A value that many animations and the game's code share under one id.</summary>
public abstract class ValueReferenceBase : DataAsset;

/// <summary>A shared value. Animations read it when they are built, so write it immediately before.</summary>
public abstract class ValueReference<T> : ValueReferenceBase, IValueReference<T> where T : struct
{
    public virtual T Value { get; set; }
}

public sealed class ColorReference : ValueReference<Color>;

public sealed class FloatReference : ValueReference<float>;

public sealed class RectReference : ValueReference<Rect>;

public sealed class Vector2Reference : ValueReference<Vector2>;

public sealed class Vector3Reference : ValueReference<Vector3>;

/// <summary>Answers a value that may be shared.</summary>
public interface IValueReference<out T>
{
    T Value { get; }
}
