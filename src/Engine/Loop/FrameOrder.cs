namespace Engine;

/// <summary>Where the engine's own work stands in a phase. Components run between the orders below 0 and the rest.</summary>
public static class FrameOrder
{
    public const int InputEvents = -200;
    public const int Waits = -100;
    public const int Routines = 100;
    public const int Timers = 150;
    public const int Animation = 200;

    /// <summary>The last of the late updates: canvases and their layout settle on what everyone else left.</summary>
    public const int Canvases = 1000;
}
