using System.Diagnostics;
using System.Globalization;
using Workbench;

namespace Bench;

/// <summary>A new player's way through the first level, each part by its longest frame.</summary>
internal static class LongestFrames
{
    private const int Runs = 5;

    private static readonly Lazy<Dictionary<string, double>> Ratios = new(Measure);

    /// <summary>Over a program that only opens a window and draws a frame.</summary>
    public static double Of(string part) => Ratios.Value[part];

    /// <summary>Of the best runs, because other work on the machine only slows.</summary>
    private static Dictionary<string, double> Measure()
    {
        var bare = double.MaxValue;
        var longest = new Dictionary<string, double>();
        for (var run = 0; run < Runs; run++)
        {
            bare = Math.Min(bare, StartTimes.UntilLine(StartTimes.Drawn, StartTimes.Bench, StartTimes.BareWindow).Time.TotalSeconds);
            foreach (var (part, seconds) in Play())
                longest[part] = Math.Min(seconds, longest.GetValueOrDefault(part, double.MaxValue));
        }
        return longest.ToDictionary(frame => frame.Key, frame => frame.Value / bare);
    }

    /// <summary>Begins on this computer for the first time.</summary>
    private static IEnumerable<(string Part, double Seconds)> Play()
    {
        var folder = Directory.CreateTempSubdirectory("journey-");
        try
        {
            var start = new ProcessStartInfo("dotnet", [StartTimes.Workbench, "--size", "1024x1120", "--journey", "1"]) { RedirectStandardOutput = true };
            start.Environment["XDG_DATA_HOME"] = folder.FullName;
            using var process = Process.Start(start)!;
            while (process.StandardOutput.ReadLine() is { } said)
                if (said.StartsWith(Journey.LongestFrame, StringComparison.Ordinal) && said[Journey.LongestFrame.Length..].Split(" took ") is [var part, var seconds])
                    yield return (part, double.Parse(seconds, CultureInfo.InvariantCulture));
            process.WaitForExit();
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}

/// <summary>What comes between the play button and the first move.</summary>
internal sealed class WayToLevelFrameBench : IBench
{
    public string Name => "frame.play.ratio";

    public Limit Limit => new(1);

    public double Run() => LongestFrames.Of(Journey.WayTo(1));
}

/// <summary>What comes between a level's first move and its last.</summary>
internal sealed class LevelLongestFrameBench : IBench
{
    public string Name => "frame.level.ratio";

    public Limit Limit => new(0.25);

    public double Run() => LongestFrames.Of(Journey.In(1));
}
