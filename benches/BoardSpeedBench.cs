using System.Diagnostics;
using Engine;
using Workbench;
using Workbench.Levels;

namespace Bench;

/// <summary>Seconds of play on a full board that one processor second brings, with a move whenever the field is at rest.</summary>
internal sealed class BoardSpeedBench : IBench
{
    private const int Seconds = 600;

    /// <summary>Each level has its own pieces, so it takes a while until the code for most of them is compiled well.</summary>
    private const int WarmUpSeconds = 600;

    private const int FramesPerSecond = 60;

    public string Name => "board.speed";

    public Limit Limit => new(60, IsLeast: true);

    public double Run()
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        LevelStarter.FirstLevel = "thicket";
        host.Load("match3");
        Play(host, WarmUpSeconds);
        using var process = Process.GetCurrentProcess();
        var before = process.TotalProcessorTime;
        Play(host, Seconds);
        process.Refresh();
        return Seconds / (process.TotalProcessorTime - before).TotalSeconds;
    }

    private static void Play(HeadlessHost host, int seconds)
    {
        for (var frame = 0; frame < seconds * FramesPerSecond; frame++)
        {
            host.Step();
            if (frame % 6 == 0)
                RandomPlayer.TryMove();
        }
    }
}
