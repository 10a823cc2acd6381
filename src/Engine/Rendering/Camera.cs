namespace Engine;

public sealed class Camera : Component
{
    public static Camera? Main { get; private set; }

    [Authored]
    public float HalfHeight { get; set; } = 6.4f;

    public Rect PixelRect => new(Vector2.Zero, Screen.Size);

    public Vector3 ScreenToWorld(Vector2 point)
    {
        var scale = HalfHeight * 2 / PixelRect.Height;
        var offset = (point - PixelRect.Center) * scale;
        return Transform.Position + new Vector3(offset, 0);
    }

    public Vector2 WorldToScreen(Vector3 point)
    {
        var offset = point - Transform.Position;
        return PixelRect.Center + new Vector2(offset.X, offset.Y) * (PixelRect.Height / (HalfHeight * 2));
    }

    protected override void OnEnable() => Main ??= this;

    protected override void OnDisable() => Main = Main == this ? null : Main;
}
