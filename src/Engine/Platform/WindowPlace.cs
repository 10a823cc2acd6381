using System.Globalization;
using Raylib_cs;

namespace Engine;

/// <summary>Lets the window come back where it was left. The first time it has the shape of the screen.</summary>
internal static class WindowPlace
{
    /// <summary>In a smaller one nobody can read or hit anything.</summary>
    public const int SmallestWidth = 360;
    public const int SmallestHeight = 480;

    private const string Key = "window_place";
    private const float ShareOfScreen = 0.8f;

    /// <summary>So much of a window must be on a screen that the player can move it.</summary>
    private const int LeastInSight = 100;

    public static void Restore()
    {
        if (Read() is { } place && IsInSight(place))
        {
            Put(place);
            if (place.IsMaximized)
                Raylib.MaximizeWindow();
            return;
        }
        var monitor = Raylib.GetCurrentMonitor();
        var (corner, screen) = (Raylib.GetMonitorPosition(monitor), new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor)));
        var size = screen * ShareOfScreen;
        if (size.X > 0 && size.Y > 0)
            Put(new Place((int)(corner.X + (screen.X - size.X) / 2), (int)(corner.Y + (screen.Y - size.Y) / 2), (int)size.X, (int)size.Y, false));
    }

    /// <summary>A window that fills the screen keeps the place that it had before.</summary>
    public static void Remember()
    {
        var isMaximized = Raylib.IsWindowMaximized();
        var corner = Raylib.GetWindowPosition();
        var place = isMaximized && Read() is { } before
            ? before with { IsMaximized = true }
            : new Place((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), isMaximized);
        Preferences.Set(Key, string.Create(CultureInfo.InvariantCulture, $"{place.X} {place.Y} {place.Width} {place.Height} {(place.IsMaximized ? 1 : 0)}"));
        Preferences.Save();
    }

    private static Place? Read()
    {
        var numbers = Preferences.GetText(Key).Split(' ').Select(text => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : int.MinValue).ToArray();
        return numbers is [var x, var y, > 0 and var width, > 0 and var height, 0 or 1] ? new Place(x, y, width, height, numbers[^1] == 1) : null;
    }

    private static void Put(Place place)
    {
        Raylib.SetWindowSize(Math.Max(place.Width, SmallestWidth), Math.Max(place.Height, SmallestHeight));
        Raylib.SetWindowPosition(place.X, place.Y);
    }

    /// <summary>The screen on which it stood may be gone.</summary>
    private static bool IsInSight(Place place)
    {
        for (var monitor = 0; monitor < Raylib.GetMonitorCount(); monitor++)
        {
            var corner = Raylib.GetMonitorPosition(monitor);
            var right = Math.Min(place.X + place.Width, corner.X + Raylib.GetMonitorWidth(monitor));
            if (right - Math.Max(place.X, corner.X) >= LeastInSight && place.Y >= corner.Y && place.Y <= corner.Y + Raylib.GetMonitorHeight(monitor) - LeastInSight)
                return true;
        }
        return false;
    }

    private sealed record Place(int X, int Y, int Width, int Height, bool IsMaximized);
}
