namespace Engine;

/// <summary>
/// Runs the frame: as many fixed steps as time asks for, updates, late updates, the frame's end, and what settles before it is drawn.
/// Starts come before whatever would be first.
/// Within a phase subscribers come by their order, components before subscribers of order 0 and above.
/// </summary>
public static class FrameLoop
{
    private static readonly PhaseSubscribers[] Phases = [new(), new(), new(), new(), new()];

    /// <summary>Calls the action in each such phase until the handle is disposed.</summary>
    public static IDisposable Subscribe(FramePhase phase, Action action, int order = 0) =>
        Phases[(int)phase].Add(action, order);

    /// <summary>Runs one frame that lasts the given real time.</summary>
    public static void Step(float seconds)
    {
        GameTime.BeginFrame(seconds);
        Input.BeginFrame();
        MainThread.Pump();
        while (GameTime.TakeFixedStep())
        {
            StepSmoothing.BeginStep();
            Run(FramePhase.FixedStep, Lifecycle.RunFixedSteps);
            StepSmoothing.EndStep();
        }
        // Whoever can be pressed has started.
        Lifecycle.RunStarts();
        Run(FramePhase.Update, Lifecycle.RunUpdates);
        // What was created in this frame's update is complete before it is first seen.
        Lifecycle.RunStarts();
        Run(FramePhase.LateUpdate, Lifecycle.RunLateUpdates);
        Run(FramePhase.FrameEnd, Lifecycle.DestroyTheDying);
        // Whoever waited for one of these phases has made, destroyed and begun things since.
        Lifecycle.DestroyTheDying();
        Phases[(int)FramePhase.Settling].Run(int.MinValue, int.MaxValue);
    }

    internal static void Reset()
    {
        foreach (var phase in Phases)
            phase.Clear();
    }

    private static void Run(FramePhase phase, Action components)
    {
        var subscribers = Phases[(int)phase];
        subscribers.Run(int.MinValue, 0);
        components();
        subscribers.Run(0, int.MaxValue);
        MainThread.Pump();
    }
}
