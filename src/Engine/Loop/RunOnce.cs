namespace Engine;

/// <summary>
/// Brings static state to its first value before a program's first scene loads, and again for each host that a test starts.
/// A class with static state registers its reset from a <see cref="System.Runtime.CompilerServices.ModuleInitializerAttribute"/> method.
/// </summary>
public static class RunOnce
{
    private static readonly List<Action> Resets = [];

    public static void BeforeFirstScene(Action reset) => Resets.Add(reset);

    /// <summary>Runs all resets; the frame loop comes first, because others subscribe to it again.</summary>
    internal static void Run()
    {
        GameTime.Reset();
        FrameLoop.Reset();
        Lifecycle.Reset();
        foreach (var reset in Resets)
            reset();
    }
}
