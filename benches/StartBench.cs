using System.Diagnostics;
using Raylib_cs;

namespace Bench;

/// <summary>How long the gallery takes from the start of its process to its first whole picture and back, over a program that only opens a window.</summary>
internal sealed class StartBench : IBench
{
    public const string BareWindow = "--bare-window";

    private const int Runs = 7;

    public string Name => "start.ratio";

    public double Run()
    {
        var bare = new List<double>();
        var game = new List<double>();
        // Taken in turns, so that both meet the same neighbours on the machine.
        for (var run = 0; run < Runs; run++)
        {
            bare.Add(Measure(typeof(StartBench).Assembly.Location, BareWindow));
            game.Add(Measure("artifacts/game/HollinOfUsko.dll", "--scene", "gallery", "--frames", "2"));
        }
        return Median(game) / Median(bare);
    }

    public static void OpenBareWindow()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(540, 960, "Bare");
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.RayWhite);
        Raylib.EndDrawing();
        Raylib.CloseWindow();
    }

    private static double Measure(params string[] arguments)
    {
        var start = Stopwatch.GetTimestamp();
        using var process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardError = true })!;
        process.StandardError.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0
            ? Stopwatch.GetElapsedTime(start).TotalSeconds
            : throw new InvalidOperationException($"{string.Join(' ', arguments)} ended with {process.ExitCode}");
    }

    private static double Median(List<double> values) => values.Order().ElementAt(values.Count / 2);
}
