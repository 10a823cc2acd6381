using System.Diagnostics;

namespace Bench;

internal static class ProcessorTime
{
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
