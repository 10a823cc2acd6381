namespace Engine.Animation;

public sealed class RectTween(Func<Rect> getter, Action<Rect> setter, Rect end, float seconds)
    : ValueTween<Rect>(getter, setter, end, seconds)
{
    protected override Rect Difference(Rect from, Rect to) => new(to.Min - from.Min, to.Size - from.Size);

    protected override Rect At(float share) =>
        new(StartValue.Min + ChangeValue.Min * share, StartValue.Size + ChangeValue.Size * share);
}
