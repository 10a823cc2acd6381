namespace Orvat.Framework.OrvatTween.Impl;

public sealed class FloatPointReference : PointReference<FloatReference, float>
{
    protected override float Read(FloatReference reference) => reference.Value;
}
