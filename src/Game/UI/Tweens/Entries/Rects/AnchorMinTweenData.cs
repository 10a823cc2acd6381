/*
 * Animates a rectangle's AnchorMin as one vector, leaving AnchorMax alone.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class AnchorMinTweenData() : LayoutRectTweenData<Vector2>(
    "Anchor min", rect => rect.AnchorMin, (rect, value) => rect.AnchorMin = value);
