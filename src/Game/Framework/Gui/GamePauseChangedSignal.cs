namespace Orvat.Framework.Gui;

/// <summary>The game was paused or goes on.</summary>
public record GamePauseChangedSignal(bool isPaused);
