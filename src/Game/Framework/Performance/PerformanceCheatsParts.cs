/*
 * Gives testers entries that show the frame counter, stop a frame, set the frame rate and shrink
 * the window. Only the counter goes through PerformanceModule, whose IsFPSCounterEnabled the
 * toggle reads back; the rest act on Device, Screen or the calling thread directly.
 */
using Orvat.Framework.Cheats;
using Orvat.Framework.Performance.Impl;

namespace Orvat.Framework.Performance.Cheats;

public sealed class FPSCounterCheatsPart : BaseCheatsPartGeneric<PerformanceModule>
{
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle("Tech/Performance", "FPS Counter", () => Module.IsFPSCounterEnabled.Value, ShowFpsCounter),
        Button("Tech/Performance", "Freeze (1s)", Freeze1s),
    ];

    private void ShowFpsCounter(bool isShown)
    {
        if (isShown)
            Module.EnableFpsCounter();
        else
            Module.DisableFpsCounter();
    }

    private static void Freeze1s()
    {
#pragma warning disable RS0030 // To stop the frame is what the entry is for.
        // Has to block the thread that runs the entry; an asynchronous wait would let frames go
        // on.
        Thread.Sleep(1000);
#pragma warning restore RS0030
    }
}

public sealed class TargetFPSCheatsPart : BaseCheatsPartGeneric<PerformanceModule>
{
    /// <summary>
    /// Each button captures its own rate, because Select hands the lambda a separate parameter for
    /// every element.
    /// </summary>
    [CheatsGroup("Target FPS", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> GetTargetFPSCheats() =>
    [
        .. new[] { 1, 2, 5, 10, 20, 30, 45, 60, 120 }.Select(rate => Button("", $"{rate}", () => Device.TargetFrameRate = rate)),
        Button("", "default", () => Device.TargetFrameRate = -1),
    ];
}

/// <summary>Makes the window smaller, as if the screen had fewer pixels.</summary>
public sealed class ResolutionCheatsPart : BaseCheatsPart
{
    private const string Category = "Tech/Performance/Resolution";

    /// <summary>
    /// Taken once, when this part is created. Sizes are worked out from it and not from the current
    /// window, so repeated presses don't add up.
    /// </summary>
    private readonly Vector2 _size = Screen.Size;

    [Cheat]
    public CheatItem SetToDefault() => Button(Category, "SetToDefault", () => Screen.RequestedSize = _size);

    /// <summary>
    /// The share is what is taken off each side, not what remains: 0.1 turns 1920 by 1080 into 1728
    /// by 972.
    /// </summary>
    [CheatsGroup($"{Category}/SetResolution", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> SetResolution() =>
        new[] { 0.1f, 0.2f, 0.3f, 0.5f }.Select(share => Button("", $"{share}", () => Screen.RequestedSize = _size * (1 - share)));
}
