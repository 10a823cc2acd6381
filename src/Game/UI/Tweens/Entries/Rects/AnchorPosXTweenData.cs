/*
 * Animates the X of AnchoredPosition, keeping whatever Y it has at each write.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class AnchorPosXTweenData() : LayoutRectTweenData<float>(
    "Anchor X Pos", rect => rect.AnchoredPosition.X, (rect, value) => rect.AnchoredPosition = rect.AnchoredPosition with { X = value });
