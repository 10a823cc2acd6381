namespace Orvat.Framework.Gui;

public sealed record ViewWasShownSignal(string View);
