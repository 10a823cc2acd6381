namespace Engine.Animation;

public sealed class ColorTween(Func<Color> getter, Action<Color> setter, Color end, float seconds)
    : ValueTween<Color>(getter, setter, end, seconds)
{
    protected override Color Difference(Color from, Color to) => new(to.R - from.R, to.G - from.G, to.B - from.B, to.A - from.A);

    protected override Color At(float share) => new(
        StartValue.R + ChangeValue.R * share,
        StartValue.G + ChangeValue.G * share,
        StartValue.B + ChangeValue.B * share,
        StartValue.A + ChangeValue.A * share);
}
