using Engine;
using Engine.Injection;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Saves;

namespace Workbench;

/// <summary>Leaves the game as players do. What comes behind it is another start.</summary>
public static class BackDoor
{
    /// <summary>By closing the window.</summary>
    public static void Close(HeadlessHost host)
    {
        if (SceneContext.Latest is { } context && context.Container.TryResolve<SaveEventDispatcher>(out var saves))
            saves.SaveBeforeQuit();
        host.Step(5);
        Kill(host);
    }

    /// <summary>By a power cut: the next game finds the files as they are now, whatever the running one still writes on its way out.</summary>
    public static void Kill(HeadlessHost host)
    {
        // Of two saves the one that was written last is the newer.
        var files = Directory.GetFiles(Folders.PersistentData, "*", SearchOption.AllDirectories).OrderBy(File.GetLastWriteTimeUtc).ToDictionary(path => path, File.ReadAllBytes);
        // A program that is gone loads nothing more; this one would bring a scene that was asked for into the next game.
        host.Step(60);
        host.StepUntil(() => SceneContext.Latest is not { } context || !context.Container.TryResolve<IScenes>(out var scenes) || !scenes.IsLoading);
        Scenes.CloseAll();
        GameTime.Scale = 1;
        Directory.Delete(Folders.PersistentData, recursive: true);
        foreach (var (path, bytes) in files)
            SafeFile.WriteAllBytes(path, bytes);
    }
}
