using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class SizeDeltaTweenData() : LayoutRectTweenData<Vector2>(
    "Size Delta", rect => rect.SizeDelta, (rect, value) => rect.SizeDelta = value)
{
    [Authored] private bool _snapping = false;

    protected override Tween CreateStepTween(RectTransform rect, Vector2 end, float seconds) => Snap(CreatePropertyTween(rect, end, seconds));

    protected override Tween CreateSequenceTween(RectTransform rect, float seconds) =>
        Snap(CreatePropertyTween(rect, default, seconds).UpdateTweenOnPlay(Points));

    private ValueTween<Vector2> Snap(ValueTween<Vector2> tween)
    {
        tween.IsWhole = _snapping;
        return tween;
    }
}
