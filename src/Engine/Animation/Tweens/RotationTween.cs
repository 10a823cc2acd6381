namespace Engine.Animation;

/// <summary>Turns by degrees about the three axes.</summary>
public sealed class RotationTween(Func<Vector3> getter, Action<Vector3> setter, Vector3 end, float seconds)
    : Vector3Tween(getter, setter, end, seconds)
{
    /// <summary>From 350 to 10 degrees it is 20 forward, not 340 back.</summary>
    public bool TakesShortWay { get; set; } = true;

    protected override Vector3 Difference(Vector3 from, Vector3 to)
    {
        var change = to - from;
        return TakesShortWay ? new Vector3(Short(change.X), Short(change.Y), Short(change.Z)) : change;
    }

    private static float Short(float change) => MathF.Abs(change) <= 180 ? change : MathF.IEEERemainder(change, 360);
}
