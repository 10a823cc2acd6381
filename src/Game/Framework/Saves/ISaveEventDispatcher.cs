namespace Orvat.Framework.Saves;

/// <summary>Asks for a save when the player may be about to leave. Both events come before the save, for those who still have something to add.</summary>
public interface ISaveEventDispatcher
{
    void FireSaveSignal(SaveTrigger trigger);

    event Action? OnBeforeApplicationQuit;

    /// <summary>Told with true when the game gains the focus, which saves nothing.</summary>
    event Action<bool>? OnBeforeApplicationFocus;
}
