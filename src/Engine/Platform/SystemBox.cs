using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What a program without a window has to say on Windows, where its players see no console. Everywhere else that is where they read it, and no box
/// opens.
/// </summary>
public static partial class SystemBox
{
    private const int SignOfError = 0x10;
    private const int InFront = 0x10000;

    /// <summary>Returns once it was read.</summary>
    public static void Show(string title, string text)
    {
        if (OperatingSystem.IsWindows())
            Show(0, text, title, SignOfError | InFront);
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int Show(nint owner, string text, string title, int looks);
}
