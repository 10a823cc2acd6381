using Raylib_cs;

namespace Engine;

/// <summary>Places in the window, as systems tell them and as the game does.</summary>
internal static class WindowPoint
{
    /// <summary>The pixels of one of the system's steps. Only macOS has its own; elsewhere the window is told in pixels, however large the player wants to see things.</summary>
    public static Vector2 Density => OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI() : Vector2.One;

    /// <summary>Turns a point that is counted from the upper left corner.</summary>
    public static Vector2 FromTop(Vector2 point) => new(point.X * Density.X, Screen.Size.Y - point.Y * Density.Y);
}
