using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What a program without a window has to say to players who see no console: on Windows none has one, elsewhere whoever did not start the game from a
/// terminal.
/// </summary>
public static partial class SystemBox
{
    private const int SignOfError = 0x10;
    private const int InFront = 0x10000;

    /// <summary>By itself it shows only western letters, and only as much of a text as one line holds.</summary>
    private static readonly string[] XMessageLooks =
    [
        "*international: true", "*fontSet: -misc-fixed-medium-r-*-*-18-*-*-*-*-*-*-*,*", "*message.wrap: word", "*message.width: 600", "*message.height: 90",
    ];

    /// <summary>On Windows it returns once it was read; elsewhere the box outlives the program.</summary>
    public static void Show(string title, string text)
    {
        if (OperatingSystem.IsWindows())
            Show(0, text, title, SignOfError | InFront);
        else if (!HasTerminal())
            _ = Array.Exists(Boxes(title, text), TryStart);
    }

    /// <summary>What desktops bring to show a box with, the best first.</summary>
    private static string[][] Boxes(string title, string text) => OperatingSystem.IsMacOS()
        ? [["osascript", "-e", "on run box", "-e", "display alert (item 1 of box) message (item 2 of box)", "-e", "end run", title, text]]
        :
        [
            ["zenity", "--error", "--no-markup", $"--title={title}", $"--text={text}"],
            ["kdialog", "--title", title, "--error", text],
            ["xmessage", "-center", .. XMessageLooks.SelectMany(look => (string[])["-xrm", look]), "-title", title, text],
        ];

    private static bool TryStart(string[] command)
    {
        try
        {
            // In a language that the system has no data for, boxes take no letters but English ones.
            using var box = Process.Start(new ProcessStartInfo(command[0], command[1..]) { Environment = { ["LC_ALL"] = "C.UTF-8" } });
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    private static bool HasTerminal()
    {
        try
        {
            using var terminal = File.OpenHandle("/dev/tty");
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int Show(nint owner, string text, string title, int looks);
}
