namespace Engine.Animation;

public sealed class Vector3Tween(Func<Vector3> getter, Action<Vector3> setter, Vector3 end, float seconds)
    : ValueTween<Vector3>(getter, setter, end, seconds)
{
    protected override Vector3 Subtract(Vector3 from, Vector3 value) => from - value;

    protected override Vector3 Along(Vector3 start, Vector3 change, float share) => start + change * share;
}
