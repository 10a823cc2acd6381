namespace Orvat.Framework.Gui;

public sealed record GamePauseChangedSignal(bool IsPaused);
