namespace Engine;

/// <summary>The window's drawing area in pixels, with y upwards from its lower left corner.</summary>
public static class Screen
{
    public static Vector2 Size { get; private set; } = new(720, 1280);

    public static Rect SafeArea => new(Vector2.Zero, Size);

    public static bool IsPortrait => Size.Y >= Size.X;

    /// <summary>Raised on the frame in which the size changed.</summary>
    public static event Action? Resized;

    internal static void Resize(Vector2 size)
    {
        if (size == Size)
            return;
        Size = size;
        Resized?.Invoke();
    }
}
