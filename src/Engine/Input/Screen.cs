using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The window's drawing area in pixels, with y upwards from its lower left corner.</summary>
public static class Screen
{
    private static readonly Vector2 FirstSize = new(720, 1280);

    public static Vector2 Size { get; private set; } = FirstSize;

    /// <summary>Pixels that cut-outs and system bars take at the left, bottom, right and top.</summary>
    public static Vector4 Insets { get; set; }

    /// <summary>The part that nothing covers.</summary>
    public static Rect SafeArea => new(Insets.X, Insets.Y, Size.X - Insets.X - Insets.Z, Size.Y - Insets.Y - Insets.W);

    public static bool IsPortrait => Size.Y >= Size.X;

    /// <summary>On a desktop it follows from the window's shape, and so does the device's.</summary>
    public static ScreenOrientation Orientation => IsPortrait ? ScreenOrientation.Portrait : ScreenOrientation.LandscapeLeft;

    public static DeviceOrientation DeviceOrientation => (DeviceOrientation)Orientation;

    /// <summary>The orientation asked for. A window's shape is the player's, so nothing turns here.</summary>
    public static ScreenOrientation RequestedOrientation { get; set; } = ScreenOrientation.AutoRotation;

    /// <summary>The size that the game wants the window to take; none once it has it. Without a window nothing comes of it.</summary>
    public static Vector2? RequestedSize { get; set; }

    /// <summary>Raised on the frame in which the size changed.</summary>
    public static event Action? Resized;

    /// <summary>Whether the picture may turn by itself to stand that way.</summary>
    public static bool CanTurnTo(ScreenOrientation orientation) =>
        orientation is >= ScreenOrientation.Portrait and <= ScreenOrientation.LandscapeRight;

    internal static void Resize(Vector2 size)
    {
        if (size == Size)
            return;
        Size = size;
        Resized?.Invoke();
    }

    [ModuleInitializer]
    internal static void RegisterReset() => RunOnce.BeforeFirstScene(static () =>
    {
        Resized = null;
        Insets = default;
        RequestedOrientation = ScreenOrientation.AutoRotation;
        RequestedSize = null;
    });
}
