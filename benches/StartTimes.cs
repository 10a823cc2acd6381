using System.Diagnostics;
using Raylib_cs;

namespace Bench;

/// <summary>Programs timed from the start of their process.</summary>
internal static class StartTimes
{
    public const string BareWindow = "--bare-window";
    public const string Game = "artifacts/bench/HollinOfUsko.dll";
    public const string Workbench = "artifacts/bench/Workbench.dll";

    /// <summary>Said by the bare window after its first frame.</summary>
    public const string Drawn = "drawn";

    public static string Bench => typeof(StartTimes).Assembly.Location;

    public static Start UntilExit(params string[] arguments)
    {
        var began = Stopwatch.GetTimestamp();
        using var process = Begin(arguments);
        process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0
            ? new Start(Stopwatch.GetElapsedTime(began), null)
            : throw new InvalidOperationException($"{string.Join(' ', arguments)} ended with {process.ExitCode}");
    }

    /// <summary>The program is ended as soon as it has said a line that begins so.</summary>
    public static Start UntilLine(string beginning, params string[] arguments)
    {
        var began = Stopwatch.GetTimestamp();
        using var process = Begin(arguments);
        while (process.StandardOutput.ReadLine() is { } said)
        {
            if (!said.StartsWith(beginning, StringComparison.Ordinal))
                continue;
            var start = new Start(Stopwatch.GetElapsedTime(began), process.TotalProcessorTime);
            process.Kill();
            process.WaitForExit();
            return start;
        }
        throw new InvalidOperationException($"{string.Join(' ', arguments)} never said '{beginning}'");
    }

    public static void OpenBareWindow()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(540, 960, "Bare");
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.RayWhite);
        Raylib.EndDrawing();
        Console.WriteLine(Drawn);
        Raylib.CloseWindow();
    }

    private static Process Begin(string[] arguments) =>
        Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
}

/// <param name="Time">That somebody waits for.</param>
/// <param name="Work">What all processors did for it meanwhile; unknown of a program that has ended.</param>
internal readonly record struct Start(TimeSpan Time, TimeSpan? Work);
