namespace Orvat.Framework.Gui;

public sealed record GamePauseChangedSignal(bool IsPaused);

public sealed record ViewWasShownSignal(string View);

public sealed record ViewWasHiddenSignal(string View);

public sealed record WasClickedSignal(string Target);
