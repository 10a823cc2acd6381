namespace Orvat.Framework.OrvatTween.Impl;

public sealed class FloatPointValue : PointValue<float>
{
    protected override float Add(float value, float previous) => value + previous;

    protected override float Multiply(float value, float previous) => value * previous;
}
