/*
 * Animates a rectangle's Pivot, both axes together, through PropertyTweenData.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class PivotTweenData() : LayoutRectTweenData<Vector2>("Pivot", rect => rect.Pivot, (rect, value) => rect.Pivot = value);
