namespace Orvat.Framework.OrvatTween.Impl;

public sealed class Vector3PointValue : PointValue<Vector3>
{
    protected override Vector3 Add(Vector3 value, Vector3 previous) => value + previous;

    protected override Vector3 Multiply(Vector3 value, Vector3 previous) => value * previous;
}
