namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>An entry for targets that are rectangles.</summary>
public abstract class LayoutRectTweenData<T>(string label, Func<RectTransform, T> getter, Action<RectTransform, T> setter)
    : PropertyTweenData<RectTransform, T>(label, getter, setter)
    where T : struct;
