using Engine;
using Gallery;

namespace Bench;

internal static class FrameBytes
{
    private const int WarmUpFrames = 120;
    private const int Frames = 600;

    /// <summary>Managed bytes that the middle one of many frames allocates while nobody touches the scene.</summary>
    /// <param name="arrange">Brings the scene to what is measured, while it warms up.</param>
    public static double Median(string scene, Action<Scene>? arrange = null)
    {
        using var window = GameWindow.Open(scene, 540, 960) ?? throw new InvalidOperationException("the bench needs a window");
        GalleryComponents.Use();
        GameLife.Begin(BuiltContent.FindAll(), seed: 1);
        Begin().Forget();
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
        return bytes.Skip(WarmUpFrames).Order().ElementAt(Frames / 2);

        async ValueTask Begin()
        {
            var loaded = await Scenes.Load(scene);
            arrange?.Invoke(loaded);
        }
    }
}
