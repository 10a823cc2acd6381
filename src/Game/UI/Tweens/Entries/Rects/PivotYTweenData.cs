/*
 * Animates the pivot's Y, keeping its current X at each write.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class PivotYTweenData() : LayoutRectTweenData<float>(
    "Pivot Y", rect => rect.Pivot.Y, (rect, value) => rect.Pivot = rect.Pivot with { Y = value });
