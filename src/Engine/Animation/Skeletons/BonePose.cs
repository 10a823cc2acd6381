namespace Engine.Animation;

/// <summary>A bone at one moment, relative to its parent.</summary>
internal record struct BonePose(Vector2 At, float Angle, Vector2 Scale)
{
    public static BonePose Mix(in BonePose from, in BonePose to, float share)
    {
        // A joint takes the short way round.
        var turn = MathF.IEEERemainder(to.Angle - from.Angle, 360);
        return new BonePose(
            Vector2.Lerp(from.At, to.At, share),
            from.Angle + turn * share,
            Vector2.Lerp(from.Scale, to.Scale, share));
    }
}
