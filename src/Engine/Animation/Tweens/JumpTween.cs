namespace Engine.Animation;

/// <summary>Moves to a place in jumps.</summary>
public sealed class JumpTween(Func<Vector3> getter, Action<Vector3> setter, Vector3 end, float height, int jumps, float seconds)
    : Vector3Tween(getter, setter, end, seconds)
{
    private readonly int _jumps = Math.Max(1, jumps);

    protected override Ease UsualEase => Ease.Linear;

    protected override Vector3 At(float share)
    {
        var jump = share * _jumps;
        jump -= MathF.Floor(jump);
        return base.At(share) + new Vector3(0, height * 4 * jump * (1 - jump), 0);
    }
}
