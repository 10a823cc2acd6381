using Engine.UI;

namespace Engine.Animation;

/// <summary>The usual tweens of things that are seen. Each dies with its target and waits for <see cref="Tween.Play"/>.</summary>
public static class TweenExtensions
{
    public static Vector3Tween MoveTo(this Transform target, Vector3 position, float seconds) =>
        new(() => target.Position, value => target.Position = value, position, seconds) { Target = target };

    public static Vector3Tween MoveLocalTo(this Transform target, Vector3 position, float seconds) =>
        new(() => target.LocalPosition, value => target.LocalPosition = value, position, seconds) { Target = target };

    public static Vector2Tween AnchorTo(this RectTransform target, Vector2 position, float seconds) =>
        new(() => target.AnchoredPosition, value => target.AnchoredPosition = value, position, seconds) { Target = target };

    public static Vector3Tween ScaleTo(this Transform target, Vector3 scale, float seconds) =>
        new(() => target.LocalScale, value => target.LocalScale = value, scale, seconds) { Target = target };

    public static Vector3Tween ScaleTo(this Transform target, float scale, float seconds) => target.ScaleTo(new Vector3(scale), seconds);

    public static Vector3Tween RotateTo(this Transform target, Vector3 degrees, float seconds) =>
        new(() => target.LocalRotation, value => target.LocalRotation = value, degrees, seconds) { Target = target };

    public static ColorTween ColorTo(this Graphic target, Color color, float seconds) =>
        new(() => target.Color, value => target.Color = value, color, seconds) { Target = target };

    public static FloatTween FadeTo(this Graphic target, float alpha, float seconds) =>
        new(() => target.Color.A, value => target.Color = target.Color.WithAlpha(value), alpha, seconds) { Target = target };

    /// <summary>Sets the ease and returns the tween, for chains of calls.</summary>
    public static T With<T>(this T tween, Ease ease) where T : Tween
    {
        tween.Ease = ease;
        return tween;
    }
}
