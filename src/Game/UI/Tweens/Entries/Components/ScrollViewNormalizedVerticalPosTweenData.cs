/*
 * Animates a scroll view's VerticalNormalizedPosition.
 */
using Engine.Animation;
using Engine.UI;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ScrollViewNormalizedVerticalPosTweenData() : PropertyTweenData<ScrollView, float>(
    "Tween", scroll => scroll.VerticalNormalizedPosition, (scroll, value) => scroll.VerticalNormalizedPosition = value)
{
    /// <summary>
    /// Uses the first point alone and resolves it now, from the current position, not when the
    /// tween plays.
    /// </summary>
    protected override Tween CreateSequenceTween(ScrollView scroll, float seconds) =>
        CreatePropertyTween(scroll, Points[0].GetValueWrapper().GetValue(scroll.VerticalNormalizedPosition), seconds);
}
