namespace Orvat.Framework.OrvatTween.Impl;

public sealed class RectPointValue : ITweenPointsData<Rect>, IValueWrapper<Rect>
{
    public Rect Value { get; set; }

    public IValueWrapper<Rect> GetValueWrapper() => this;

    public Rect GetValue(Rect previousValue) => Value;
}
