namespace Engine.Animation;

public sealed class FloatTween(Func<float> getter, Action<float> setter, float end, float seconds)
    : ValueTween<float>(getter, setter, end, seconds)
{
    protected override float Subtract(float from, float value) => from - value;

    protected override float Along(float start, float change, float share) => start + change * share;
}
