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
        // Content finds classes only in libraries that are in use.
        GalleryComponents.Use();
        OrvatFramework.Init();
        GameLife.Begin(BuiltContent.FindAll(), seed: 1);
        var gallery = Scenes.Load("gallery").AsTask();
        var bytes = new List<long>(WarmUpFrames + Frames);
        var before = 0L;
        window.Run(() =>
        {
            var now = GC.GetAllocatedBytesForCurrentThread();
            bytes.Add(now - before);
            before = now;
            return !gallery.IsFaulted && bytes.Count < WarmUpFrames + Frames;
        });
        // An empty window allocates nothing either.
        _ = gallery.Result;
        GameLife.End();
        return bytes.Skip(WarmUpFrames).Order().ElementAt(Frames / 2);
    }
}
