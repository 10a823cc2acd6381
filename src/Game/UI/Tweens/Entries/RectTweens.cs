/*
 * Animates the anchors, anchored position and pivot of a RectTransform. LayoutRectTweenData only
 * fixes the component type, and PropertyTweenData does the work. On a target without a
 * RectTransform, CreateTween logs an error and returns an EmptyTween, whereas CreateLibraryTween
 * throws InvalidOperationException.
 */
namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>An entry for targets that are rectangles.</summary>
public abstract class LayoutRectTweenData<T>(string label, Func<RectTransform, T> getter, Action<RectTransform, T> setter)
    : PropertyTweenData<RectTransform, T>(label, getter, setter)
    where T : struct;

public sealed class AnchorMaxTweenData() : LayoutRectTweenData<Vector2>(
    "Anchor max", rect => rect.AnchorMax, (rect, value) => rect.AnchorMax = value);

public sealed class AnchorMinTweenData() : LayoutRectTweenData<Vector2>(
    "Anchor min", rect => rect.AnchorMin, (rect, value) => rect.AnchorMin = value);

public sealed class AnchorPosTweenData() : LayoutRectTweenData<Vector2>(
    "Anchor pose", rect => rect.AnchoredPosition, (rect, value) => rect.AnchoredPosition = value);

/// <summary>
/// The setter reads the vector afresh and replaces X alone, so a Y tween can run at the same time.
/// </summary>
public sealed class AnchorPosXTweenData() : LayoutRectTweenData<float>(
    "Anchor X Pos", rect => rect.AnchoredPosition.X, (rect, value) => rect.AnchoredPosition = rect.AnchoredPosition with { X = value });

public sealed class AnchorPosYTweenData() : LayoutRectTweenData<float>(
    "Anchor Y Pos", rect => rect.AnchoredPosition.Y, (rect, value) => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value });

public sealed class PivotTweenData() : LayoutRectTweenData<Vector2>("Pivot", rect => rect.Pivot, (rect, value) => rect.Pivot = value);

/// <summary>
/// Writing 1 to a pivot of (0.5, 0.5) gives (1, 0.5).
/// </summary>
public sealed class PivotXTweenData() : LayoutRectTweenData<float>(
    "Pivot X", rect => rect.Pivot.X, (rect, value) => rect.Pivot = rect.Pivot with { X = value });

public sealed class PivotYTweenData() : LayoutRectTweenData<float>(
    "Pivot Y", rect => rect.Pivot.Y, (rect, value) => rect.Pivot = rect.Pivot with { Y = value });
