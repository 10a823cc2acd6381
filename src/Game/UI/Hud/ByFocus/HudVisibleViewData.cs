namespace Orvat.Framework.Gui;

/// <summary>An element of the HUD that a screen wants to be seen.</summary>
public readonly record struct HudVisibleViewData(int HudElementId, bool IsUntouchableElement);
