namespace Engine.Animation;

public sealed class ColorTween(Func<Color> getter, Action<Color> setter, Color end, float seconds)
    : ValueTween<Color>(getter, setter, end, seconds)
{
    protected override Color Subtract(Color from, Color value) =>
        new(from.R - value.R, from.G - value.G, from.B - value.B, from.A - value.A);

    protected override Color Along(Color start, Color change, float share) => new(
        start.R + change.R * share,
        start.G + change.G * share,
        start.B + change.B * share,
        start.A + change.A * share);
}
