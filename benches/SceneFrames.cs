using Engine;
using Orvat.Framework;
using Raylib_cs;
using Workbench;
using Workbench.Levels;

namespace Bench;

internal static class SceneFrames
{
    /// <summary>Processor seconds of a frame while nobody touches the scene, and how many sprites it has.</summary>
    /// <param name="arrange">Brings the scene to what is measured.</param>
    /// <param name="level">What a scene of levels begins with.</param>
    public static (double Seconds, int Sprites) Measure(string scene, Func<Scene, ValueTask> arrange, string? level = null)
    {
        using var window = GameWindow.Open(scene, (720, 1280)) ?? throw new InvalidOperationException("the bench needs a window");
        WorkbenchComponents.Use();
        OrvatFramework.Init();
        GameLife.Begin(BuiltContent.FindAll(), seed: 1);
        LevelStarter.FirstLevel = level;
        var beginning = Begin();
        while (!beginning.IsCompleted)
            Frame();
        if (!beginning.IsCompletedSuccessfully)
            throw new InvalidOperationException($"'{scene}' did not come up", beginning.Exception);
        var seconds = ProcessorTime.PerFrame(Frame, 600);
        var sprites = Scenes.Loaded.Sum(loaded => loaded.Roots.Sum(root => root.GetComponentsInChildren<SpriteRenderer>().Count));
        GameLife.End();
        return (seconds, sprites);

        static void Frame()
        {
            FrameLoop.Step(1 / 60f);
            Picture.Draw();
            Raylib.SwapScreenBuffer();
        }

        async Task Begin()
        {
            var loaded = await Scenes.Load(scene);
            await arrange(loaded);
        }
    }
}
