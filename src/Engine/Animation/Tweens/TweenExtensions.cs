using Engine.UI;

namespace Engine.Animation;

/// <summary>The usual tweens of things that are seen. Each dies with its target and waits for <see cref="Tween.Play"/>.</summary>
public static class TweenExtensions
{
    /// <summary>Moves in an arc that rises so far above the straight way.</summary>
    public static Vector3Tween JumpTo(this Transform target, Vector3 position, float height, float seconds) =>
        new JumpTween(() => target.Position, value => target.Position = value, position, height, 1, seconds) { Target = target };

    public static Vector3Tween MoveTo(this Transform target, Vector3 position, float seconds) =>
        new(target.GetPosition, target.SetPosition, position, seconds) { Target = target };

    public static Vector3Tween MoveLocalTo(this Transform target, Vector3 position, float seconds) =>
        new(() => target.LocalPosition, value => target.LocalPosition = value, position, seconds) { Target = target };

    public static Vector2Tween AnchorTo(this RectTransform target, Vector2 position, float seconds) =>
        new(() => target.AnchoredPosition, value => target.AnchoredPosition = value, position, seconds) { Target = target };

    public static Vector3Tween ScaleTo(this Transform target, Vector3 scale, float seconds) =>
        new(() => target.LocalScale, value => target.LocalScale = value, scale, seconds) { Target = target };

    public static Vector3Tween ScaleTo(this Transform target, float scale, float seconds) => target.ScaleTo(new Vector3(scale), seconds);

    public static RotationTween RotateTo(this Transform target, Vector3 degrees, float seconds, RotateMode mode = RotateMode.Fast) =>
        Rotate(target, () => target.Rotation, value => target.Rotation = value, degrees, seconds, mode);

    public static RotationTween RotateLocalTo(this Transform target, Vector3 degrees, float seconds, RotateMode mode = RotateMode.Fast) =>
        Rotate(target, () => target.LocalRotation, value => target.LocalRotation = value, degrees, seconds, mode);

    /// <summary>Turns the z axis towards a place; along the given axis the place counts as level with the target.</summary>
    public static RotationTween LookAt(
        this Transform target, Vector3 place, float seconds, TweenAxis level = TweenAxis.None, Vector3? up = null)
    {
        var way = place - target.Position;
        way = level switch
        {
            TweenAxis.X => way with { X = 0 },
            TweenAxis.Y => way with { Y = 0 },
            TweenAxis.Z => way with { Z = 0 },
            _ => way,
        };
        return target.RotateTo(way == Vector3.Zero ? target.Rotation : Turns.Towards(way, up ?? Vector3.UnitY), seconds);
    }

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

    private static Vector3 GetPosition(this Transform target) => target.Position;

    private static void SetPosition(this Transform target, Vector3 position) => target.Position = position;

    private static RotationTween Rotate(
        Transform target, Func<Vector3> getter, Action<Vector3> setter, Vector3 degrees, float seconds, RotateMode mode)
    {
        if (mode is RotateMode.Fast or RotateMode.FastBeyond360)
            return new RotationTween(getter, setter, degrees, seconds) { Target = target, TakesShortWay = mode == RotateMode.Fast };

        // What moves is the turn that is added, on top of the rotation found at the start.
        Quaternion? start = null;
        return new RotationTween(() => Vector3.Zero, Turn, degrees, seconds) { Target = target, TakesShortWay = false };

        void Turn(Vector3 added)
        {
            start ??= Turns.FromDegrees(getter());
            var turn = Turns.FromDegrees(added);
            setter(Turns.ToDegrees(mode == RotateMode.WorldAxisAdd
                ? Quaternion.Concatenate(start.Value, turn)
                : Quaternion.Concatenate(turn, start.Value)));
        }
    }
}
