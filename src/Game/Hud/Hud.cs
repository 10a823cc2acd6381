namespace Orvat.Framework.Gui.Impl;

/// <summary>The root of a scene's HUD.</summary>
public sealed class Hud : Component;
