namespace Engine.Animation;

public sealed class RectTween(Func<Rect> getter, Action<Rect> setter, Rect end, float seconds)
    : ValueTween<Rect>(getter, setter, end, seconds)
{
    protected override Rect Subtract(Rect from, Rect value) => new(from.Min - value.Min, from.Size - value.Size);

    protected override Rect Along(Rect start, Rect change, float share) =>
        new(start.Min + change.Min * share, start.Size + change.Size * share);
}
