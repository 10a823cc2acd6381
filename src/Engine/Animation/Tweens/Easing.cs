namespace Engine.Animation;

public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>The share of the way covered after the share <paramref name="time"/> of the duration.</summary>
    public static float At(Ease ease, float time) => ease switch
    {
        Ease.Linear => time,
        Ease.Unset or Ease.OutQuad => time * (2 - time),
        Ease.InSine => 1 - MathF.Cos(time * MathF.PI / 2),
        Ease.InQuad => time * time,
        Ease.InCubic => time * time * time,
        Ease.InQuart => time * time * time * time,
        Ease.InQuint => time * time * time * time * time,
        Ease.InExpo => time <= 0 ? 0 : MathF.Pow(2, 10 * (time - 1)),
        Ease.InCirc => 1 - MathF.Sqrt(Math.Max(0, 1 - time * time)),
        Ease.InElastic => time is <= 0 or >= 1 ? time : -MathF.Pow(2, 10 * (time - 1)) * MathF.Sin((time - 1.075f) * (2 * MathF.PI / 0.3f)),
        Ease.InBack => time * time * ((Overshoot + 1) * time - Overshoot),
        Ease.InBounce => 1 - Bounce(1 - time),
        // The kinds come in threes: in, out, in and out.
        _ when ((int)ease - 2) % 3 == 1 => Out(ease - 1, time),
        _ when ((int)ease - 2) % 3 == 2 => time < 0.5f
            ? At(ease - 2, time * 2) / 2
            : 0.5f + Out(ease - 2, time * 2 - 1) / 2,
        _ => time,
    };

    private static float Out(Ease entry, float time) => 1 - At(entry, 1 - time);

    private static float Bounce(float time)
    {
        const float height = 7.5625f;
        const float width = 2.75f;
        if (time < 1 / width)
            return height * time * time;
        if (time < 2 / width)
            return height * (time -= 1.5f / width) * time + 0.75f;
        if (time < 2.5f / width)
            return height * (time -= 2.25f / width) * time + 0.9375f;
        return height * (time -= 2.625f / width) * time + 0.984375f;
    }
}
