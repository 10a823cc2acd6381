using System.Diagnostics;
using Engine;
using Google.Protobuf;
using Orvat.Analytics.Tech;
using Orvat.Framework;
using Orvat.Framework.User.Impl;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;
using SaveWriter;

namespace Bench;

/// <summary>
/// The share of a frame by which the player waits longer for a save, of a document that has something in every part, than for as many bytes that are written
/// beside a file, reach the disc and take its place. What that takes is up to the disc, and differs a hundredfold.
/// </summary>
internal sealed class SaveBench : IBench
{
    private const int WarmUpRuns = 200;
    private const int Runs = 400;
    private const double FrameSeconds = 1 / 60.0;

    /// <summary>Of the runs, the share that other work on the machine hardly disturbs.</summary>
    private const double FastestShare = 0.1;

    public string Name => "save.frame";

    public Limit Limit => new(0.1);

    public double Run()
    {
        using var host = new HeadlessHost();
        // The host's own folder may lie in memory.
        Folders.Root = "artifacts/save-bench";
        try
        {
            return Measure();
        }
        finally
        {
            Directory.Delete(Folders.Root, recursive: true);
        }
    }

    private static double Measure()
    {
        var paths = new PersistentDataPathManager();
        paths.SaveMetadata("player");
        var saves = new SaveStateProvider(paths, new ProtoMarshaller<SaveState>(), new MockTechAnalytics());
        saves.CreateDataStorage();
        var save = FullSave.Create(1);
        var bytes = save.ToByteArray();
        var file = Path.Combine(Folders.Root, "bytes");

        // Taken in turns, so that both meet the same neighbours on the disc.
        var (saving, writing) = (new List<TimeSpan>(), new List<TimeSpan>());
        for (var run = 0; run < WarmUpRuns + Runs; run++)
        {
            writing.Add(Time(() => Replace(file, bytes)));
            saving.Add(Time(() => saves.Save(save)));
        }
        return (BoundOfFastest(saving) - BoundOfFastest(writing)).TotalSeconds / FrameSeconds;
    }

    private static TimeSpan BoundOfFastest(List<TimeSpan> times) => times.Skip(WarmUpRuns).Order().ElementAt((int)(Runs * FastestShare));

    private static void Replace(string path, byte[] bytes)
    {
        var newPath = $"{path}.new";
        using (var stream = File.Create(newPath))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        File.Move(newPath, path, overwrite: true);
    }

    private static TimeSpan Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start);
    }
}
