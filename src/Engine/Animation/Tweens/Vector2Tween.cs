namespace Engine.Animation;

public sealed class Vector2Tween(Func<Vector2> getter, Action<Vector2> setter, Vector2 end, float seconds)
    : ValueTween<Vector2>(getter, setter, end, seconds)
{
    protected override Vector2 Subtract(Vector2 from, Vector2 value) => from - value;

    protected override Vector2 Along(Vector2 start, Vector2 change, float share) => start + change * share;
}
