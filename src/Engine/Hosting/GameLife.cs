namespace Engine;

/// <summary>How a game begins and ends, the same with a window and without one.</summary>
public static class GameLife
{
    /// <summary>Brings everything static to its first value, then mounts the content and seeds chance.</summary>
    public static void Begin(IEnumerable<ContentIndex> content, ulong seed)
    {
        RunOnce.Run();
        foreach (var index in content)
            Assets.Mount(index);
        Randomness.Seed(seed);
    }

    /// <summary>Tells everybody while every service still lives, then ends all scenes.</summary>
    public static void End()
    {
        ApplicationEvents.RaiseQuitting();
        Scenes.CloseAll();
    }
}
