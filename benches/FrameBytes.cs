using Engine;
using Orvat.Framework;
using Workbench;
using Workbench.Levels;

namespace Bench;

internal static class FrameBytes
{
    private const int WarmUpFrames = 120;
    private const int Frames = 600;
    private const float FrameSeconds = 1 / 60f;

    /// <summary>
    /// Managed bytes that the middle one of many frames allocates while nobody touches the scene. Frames last the same on every machine: now and then a chip
    /// glitters or a person turns round, which may take memory, and in the long frames of a slow machine somebody always does.
    /// </summary>
    /// <param name="arrange">Brings the scene to what is measured, before frames count.</param>
    /// <param name="level">What a scene of levels begins with.</param>
    public static double Median(string scene, Func<Scene, ValueTask>? arrange = null, string? level = null)
    {
        using var window = GameWindow.Open(scene, (540, 960)) ?? throw new InvalidOperationException("the bench needs a window");
        // Content finds classes only in libraries that are in use.
        WorkbenchComponents.Use();
        OrvatFramework.Init();
        GameLife.Begin(BuiltContent.FindAll(), seed: 1);
        LevelStarter.FirstLevel = level;
        var beginning = Begin();
        var bytes = new List<long>(WarmUpFrames + Frames);
        var before = 0L;
        window.Run(() =>
        {
            var now = GC.GetAllocatedBytesForCurrentThread();
            bytes.Add(now - before);
            before = now;
            // What brings the scene there is not measured, and takes its own time.
            if (beginning.IsCompleted)
                GameTime.ConstantFrame = FrameSeconds;
            else
                bytes.Clear();
            return !beginning.IsFaulted && bytes.Count < WarmUpFrames + Frames;
        });
        // An empty window allocates nothing either.
        if (!beginning.IsCompletedSuccessfully)
            throw new InvalidOperationException($"'{scene}' did not come up", beginning.Exception);
        GameLife.End();
        return bytes.Skip(WarmUpFrames).Order().ElementAt(Frames / 2);

        async Task Begin()
        {
            var loaded = await Scenes.Load(scene);
            if (arrange is not null)
                await arrange(loaded);
        }
    }
}
