/*
 * Picks the tween class that fits a value type, and passes an ease on to a tween.
 */
using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Finds the tween that can lead a value of some type.</summary>
internal static class PropertyTween
{
    /// <summary>
    /// The choice is made at run time, so a T without an arm, such as int, compiles but throws
    /// NotSupportedException.
    /// </summary>
    public static ValueTween<T> Create<T>(Func<T> getter, Action<T> setter, T end, float seconds) where T : struct
    {
        // Held as object because the compiler cannot tell that T is, say, float in its arm; the
        // cast below restores the type.
        object tween = (getter, setter, end) switch
        {
            (Func<float> get, Action<float> set, float to) => new FloatTween(get, set, to, seconds),
            (Func<Vector2> get, Action<Vector2> set, Vector2 to) => new Vector2Tween(get, set, to, seconds),
            (Func<Vector3> get, Action<Vector3> set, Vector3 to) => new Vector3Tween(get, set, to, seconds),
            (Func<Color> get, Action<Color> set, Color to) => new ColorTween(get, set, to, seconds),
            (Func<Rect> get, Action<Rect> set, Rect to) => new RectTween(get, set, to, seconds),
            _ => throw new NotSupportedException($"no tween leads a {typeof(T).Name}"),
        };
        return (ValueTween<T>)tween;
    }

    public static void SetEase(this Tween tween, Ease ease, Curve curve)
    {
        tween.Ease = ease;
        // For other eases EaseCurve is left untouched.
        if (ease == Ease.Custom)
            tween.EaseCurve = curve.At;
    }
}
