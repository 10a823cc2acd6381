/*
 * Animates the Y of AnchoredPosition, keeping whatever X it has at each write.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class AnchorPosYTweenData() : LayoutRectTweenData<float>(
    "Anchor Y Pos", rect => rect.AnchoredPosition.Y, (rect, value) => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value });
