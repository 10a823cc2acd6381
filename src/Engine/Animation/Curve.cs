namespace Engine.Animation;

/// <summary>A value over time through authored keys, with a slope on either side of each.</summary>
public sealed class Curve
{
    public static readonly Curve Linear = new() { Keys = [new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1)] };

    /// <summary>In the order of their times.</summary>
    public List<CurveKey> Keys { get; init; } = [];

    public float LastTime => Keys.Count == 0 ? 0 : Keys[^1].Time;

    /// <summary>The value at a time; before the first key and after the last it stays at theirs.</summary>
    public float At(float time)
    {
        if (Keys.Count == 0)
            return 0;
        if (time <= Keys[0].Time)
            return Keys[0].Value;
        for (var i = 1; i < Keys.Count; i++)
            if (time < Keys[i].Time)
                return Between(Keys[i - 1], Keys[i], time);
        return Keys[^1].Value;
    }

    private static float Between(CurveKey left, CurveKey right, float time)
    {
        var length = right.Time - left.Time;
        if (float.IsInfinity(left.OutSlope) || float.IsInfinity(right.InSlope))
            return left.Value;
        var share = (time - left.Time) / length;
        var square = share * share;
        var cube = square * share;
        return (2 * cube - 3 * square + 1) * left.Value
            + (cube - 2 * square + share) * length * left.OutSlope
            + (3 * square - 2 * cube) * right.Value
            + (cube - square) * length * right.InSlope;
    }
}
