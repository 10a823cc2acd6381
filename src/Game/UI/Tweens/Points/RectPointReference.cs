namespace Orvat.Framework.OrvatTween.Impl;

public sealed class RectPointReference : PointReference<RectReference, Rect>
{
    protected override Rect Read(RectReference reference) => reference.Value;
}
