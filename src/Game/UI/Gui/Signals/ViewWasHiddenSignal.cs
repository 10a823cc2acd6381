namespace Orvat.Framework.Gui;

public sealed record ViewWasHiddenSignal(string View);
