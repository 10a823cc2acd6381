/*
 * Animates a rectangle's AnchoredPosition, both axes together, through PropertyTweenData.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class AnchorPosTweenData() : LayoutRectTweenData<Vector2>(
    "Anchor pose", rect => rect.AnchoredPosition, (rect, value) => rect.AnchoredPosition = value);
