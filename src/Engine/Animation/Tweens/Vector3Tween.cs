namespace Engine.Animation;

public class Vector3Tween(Func<Vector3> getter, Action<Vector3> setter, Vector3 end, float seconds)
    : ValueTween<Vector3>(getter, setter, end, seconds)
{
    protected override Vector3 Difference(Vector3 from, Vector3 to) => to - from;

    protected override Vector3 At(float share) => StartValue + ChangeValue * share;

    protected override Vector3 Whole(Vector3 value) => Vector3.Round(value);
}
