/*
 * Animates the pivot's X, keeping its current Y at each write.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class PivotXTweenData() : LayoutRectTweenData<float>(
    "Pivot X", rect => rect.Pivot.X, (rect, value) => rect.Pivot = rect.Pivot with { X = value });
