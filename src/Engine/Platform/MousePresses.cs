using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Counts how often the left mouse button went down, in any window, by what the system itself says. The window library forgets a press whose
/// release came with the same look at the events, which loses quick clicks in long frames.
/// </summary>
internal static partial class MousePresses
{
    private const int WindowsLeftButton = 1;
    private const int WindowsRightButton = 2;
    private const int WindowsAreButtonsSwapped = 23;
    private const int WindowsPressedSinceAsked = 1;
    private const int MacHardware = 1;
    private const int MacLeftButtonDown = 1;

    /// <summary>Gives all presses from now on; none where the system doesn't say.</summary>
    public static Func<int>? Watch()
    {
        if (OperatingSystem.IsLinux())
            return DisplayPresses.Watch() is { } display ? display.Count : null;
        if (OperatingSystem.IsMacOS())
        {
            var before = MacCount(MacHardware, MacLeftButtonDown);
            return () => (int)(MacCount(MacHardware, MacLeftButtonDown) - before);
        }
        if (!OperatingSystem.IsWindows())
            return null;
        WasPressedOnWindows();
        var count = 0;
        return () => count += WasPressedOnWindows() ? 1 : 0;
    }

    /// <summary>The system names the buttons as they are built, also for players who swapped them.</summary>
    private static bool WasPressedOnWindows() =>
        (WindowsKeyState(WindowsMetric(WindowsAreButtonsSwapped) == 0 ? WindowsLeftButton : WindowsRightButton) & WindowsPressedSinceAsked) != 0;

    [LibraryImport("user32", EntryPoint = "GetAsyncKeyState")]
    private static partial short WindowsKeyState(int key);

    [LibraryImport("user32", EntryPoint = "GetSystemMetrics")]
    private static partial int WindowsMetric(int index);

    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics", EntryPoint = "CGEventSourceCounterForEventType")]
    private static partial uint MacCount(int source, uint kind);
}
