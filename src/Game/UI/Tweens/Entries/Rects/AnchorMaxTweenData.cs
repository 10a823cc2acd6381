/*
 * Animates a rectangle's AnchorMax as one vector, leaving AnchorMin alone.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class AnchorMaxTweenData() : LayoutRectTweenData<Vector2>(
    "Anchor max", rect => rect.AnchorMax, (rect, value) => rect.AnchorMax = value);
