namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ColorPointReference : PointReference<ColorReference, Color>
{
    protected override Color Read(ColorReference reference) => reference.Value;
}
