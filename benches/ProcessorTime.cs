using System.Diagnostics;

namespace Bench;

internal static class ProcessorTime
{
    private const int Rounds = 7;

    /// <summary>
    /// What a frame takes, over another. They are measured in turns, so that both meet the same neighbours on the machine, and the middle of several rounds
    /// counts: other work disturbs a few of them at most, and the first ones also pay for what the runtime still compiles.
    /// </summary>
    public static double Ratio(Action frame, Action other, int frames) =>
        Enumerable.Range(0, Rounds).Select(_ => PerFrame(frame, frames) / PerFrame(other, frames)).Order().ElementAt(Rounds / 2);

    /// <summary>Seconds that all processors together spend on one frame, after some frames to warm up.</summary>
    public static double PerFrame(Action frame, int frames = 200)
    {
        for (var i = 0; i < frames / 4; i++)
            frame();
        using var process = Process.GetCurrentProcess();
        var before = process.TotalProcessorTime;
        for (var i = 0; i < frames; i++)
            frame();
        process.Refresh();
        return (process.TotalProcessorTime - before).TotalSeconds / frames;
    }
}
