using Engine;
using Gallery;
using Orvat.Framework;

namespace Bench;

/// <summary>Managed bytes that a frame of the gallery allocates while nobody touches it.</summary>
internal sealed class IdleBench : IBench
{
    private const int WarmUpFrames = 120;
    private const int Frames = 600;

    public string Name => "idle.bytes";

    public double Run()
    {
        using var window = GameWindow.Open("Idle", 540, 960) ?? throw new InvalidOperationException("the bench needs a window");
        GalleryComponents.Use();
        OrvatFramework.Init();
        GameLife.Begin(BuiltContent.FindAll(), seed: 1);
        var loading = Scenes.Load("gallery").AsTask();
        var bytes = new List<long>(WarmUpFrames + Frames);
        var before = 0L;
        window.Run(() =>
        {
            var now = GC.GetAllocatedBytesForCurrentThread();
            bytes.Add(now - before);
            before = now;
            return bytes.Count < WarmUpFrames + Frames;
        });
        GameLife.End();
        // An empty window rests well, too.
        loading.GetAwaiter().GetResult();
        return bytes.Skip(WarmUpFrames).Order().ElementAt(Frames / 2);
    }
}
