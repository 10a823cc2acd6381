namespace Orvat.Framework.Gui;

public sealed record WasClickedSignal(string Target);
