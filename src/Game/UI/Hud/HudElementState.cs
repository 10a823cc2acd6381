namespace Orvat.Framework.Gui;

public readonly record struct HudElementState(bool Visible, bool Interactable);
