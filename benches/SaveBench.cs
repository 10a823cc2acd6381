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

/// <summary>One save of a document that has something in every part, over a plain write of as many bytes. Both reach the disc.</summary>
internal sealed class SaveBench : IBench
{
    private const int Runs = 101;

    public string Name => "save.ratio";

    public double Run()
    {
        using var host = new HeadlessHost();
        var plainFile = Path.Combine(Folders.PersistentData, "plain");
        var paths = new PersistentDataPathManager();
        paths.SaveMetadata("player");
        var saves = new SaveStateProvider(paths, new ProtoMarshaller<SaveState>(), new MockTechAnalytics());
        saves.CreateDataStorage();
        var save = FullSave.Create(1);
        var bytes = save.ToByteArray();
        var saveTimes = new List<double>();
        var plainTimes = new List<double>();
        // Taken in turns, so that both meet the same neighbours on the disc.
        for (var run = 0; run < Runs; run++)
        {
            plainTimes.Add(Time(() => WritePlainly(plainFile, bytes)));
            saveTimes.Add(Time(() => saves.Save(save)));
        }
        return Median(saveTimes) / Median(plainTimes);
    }

    private static void WritePlainly(string path, byte[] bytes)
    {
        using var stream = File.Create(path);
        stream.Write(bytes);
        stream.Flush(flushToDisk: true);
    }

    private static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    private static double Median(List<double> values) => values.Order().ElementAt(values.Count / 2);
}
