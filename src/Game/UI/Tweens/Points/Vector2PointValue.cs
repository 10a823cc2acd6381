namespace Orvat.Framework.OrvatTween.Impl;

public sealed class Vector2PointValue : PointValue<Vector2>
{
    protected override Vector2 Add(Vector2 value, Vector2 previous) => value + previous;

    protected override Vector2 Multiply(Vector2 value, Vector2 previous) => value * previous;
}
