namespace Engine.Animation;

public sealed class FloatTween(Func<float> getter, Action<float> setter, float end, float seconds)
    : ValueTween<float>(getter, setter, end, seconds)
{
    protected override float Difference(float from, float to) => to - from;

    protected override float At(float share) => StartValue + ChangeValue * share;

    protected override float Whole(float value) => MathF.Round(value);
}
