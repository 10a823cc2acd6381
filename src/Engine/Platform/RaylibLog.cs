using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Keeps the window library quiet, but for one thing: after it failed to open a window it goes on and crashes. It tells the reason
/// before that, and the program then says so in one line and ends.
/// </summary>
internal static unsafe class RaylibLog
{
    /// <summary>
    /// No OpenGL at all, none of the version, no fitting pixel format, no display. Once a window is there, the last but one only says that there is no text to paste.
    /// </summary>
    private static readonly string[] Fatal = ["Error: 65542 ", "Error: 65543 ", "Error: 65545 ", "Error: 65550 "];

    /// <summary>Called before the program ends.</summary>
    public static Action? Failed { get; set; }

    public static void Watch()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Read);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Read(int level, sbyte* format, sbyte* arguments)
    {
        if (Raylib.IsWindowReady())
            return;
        var message = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (!Array.Exists(Fatal, message.Contains))
            return;
        Log.Error($"No window can be opened: {message[(message.LastIndexOf("Description: ", StringComparison.Ordinal) + 13)..]}");
        Failed?.Invoke();
        Environment.Exit(1);
    }
}
