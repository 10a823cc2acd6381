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

    private const int Runs = 12;

    public static string Bench => typeof(StartTimes).Assembly.Location;

    /// <summary>Of the fastest runs, because other work on the machine only slows. Taken in turns, so that both meet the same neighbours.</summary>
    public static double Ratio(Func<double> measure, Func<double> measureBare)
    {
        var (bare, measured) = (double.MaxValue, double.MaxValue);
        for (var run = 0; run < Runs; run++)
        {
            bare = Math.Min(bare, measureBare());
            measured = Math.Min(measured, measure());
        }
        return measured / bare;
    }

    public static double UntilExit(params string[] arguments)
    {
        var start = Stopwatch.GetTimestamp();
        using var process = Start(arguments);
        process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0
            ? Stopwatch.GetElapsedTime(start).TotalSeconds
            : throw new InvalidOperationException($"{string.Join(' ', arguments)} ended with {process.ExitCode}");
    }

    /// <summary>The program is ended as soon as it has said a line that begins so.</summary>
    public static double UntilLine(string beginning, params string[] arguments)
    {
        var start = Stopwatch.GetTimestamp();
        using var process = Start(arguments);
        while (process.StandardOutput.ReadLine() is { } said)
        {
            if (!said.StartsWith(beginning, StringComparison.Ordinal))
                continue;
            var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
            process.Kill();
            process.WaitForExit();
            return seconds;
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

    private static Process Start(string[] arguments) =>
        Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
}
