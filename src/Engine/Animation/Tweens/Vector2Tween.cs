namespace Engine.Animation;

public sealed class Vector2Tween(Func<Vector2> getter, Action<Vector2> setter, Vector2 end, float seconds)
    : ValueTween<Vector2>(getter, setter, end, seconds)
{
    protected override Vector2 Difference(Vector2 from, Vector2 to) => to - from;

    protected override Vector2 At(float share) => StartValue + ChangeValue * share;

    protected override Vector2 Whole(Vector2 value) => Vector2.Round(value);
}
