namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A corner of a piece of a line.</summary>
public record struct LineVertex(Vector2 Position, Vector2 Uv);
