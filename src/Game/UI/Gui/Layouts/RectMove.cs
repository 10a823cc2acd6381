using Engine.Animation;

namespace Orvat.Framework.Gui.Impl;

/// <summary>The way of a rectangle to another place, with an ease for each axis.</summary>
public readonly record struct RectMove(RectTransform Rectangle, Vector2 From, Vector2 To, float Seconds, Curve CurveX, Curve CurveY)
{
    private const float Tolerance = 1e-5f;

    public static bool IsSame(Vector2 one, Vector2 other) => Vector2.DistanceSquared(one, other) < Tolerance * Tolerance;

    /// <summary>Puts the rectangle to the start of its way and the way into a group, in which all begin together.</summary>
    public TweenGroup AddTo(TweenGroup group)
    {
        var rectangle = Rectangle;
        rectangle.AnchoredPosition = From;
        group.Insert(0, Ease(new FloatTween(
            () => rectangle.AnchoredPosition.X, x => rectangle.AnchoredPosition = rectangle.AnchoredPosition with { X = x }, To.X, Seconds), CurveX));
        group.Insert(0, Ease(new FloatTween(
            () => rectangle.AnchoredPosition.Y, y => rectangle.AnchoredPosition = rectangle.AnchoredPosition with { Y = y }, To.Y, Seconds), CurveY));
        return group;
    }

    private FloatTween Ease(FloatTween tween, Curve curve)
    {
        tween.Target = Rectangle;
        tween.Ease = Engine.Animation.Ease.Custom;
        tween.EaseCurve = curve.At;
        return tween;
    }
}
