namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ColorPointValue : PointValue<Color>
{
    protected override Color Add(Color value, Color previous) =>
        new(value.R + previous.R, value.G + previous.G, value.B + previous.B, value.A + previous.A);

    protected override Color Multiply(Color value, Color previous) =>
        new(value.R * previous.R, value.G * previous.G, value.B * previous.B, value.A * previous.A);
}
