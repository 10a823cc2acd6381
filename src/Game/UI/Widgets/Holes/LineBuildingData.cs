namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A line to be drawn.</summary>
/// <param name="Loop">Whether it leads back to its first point.</param>
public readonly record struct LineBuildingData(bool Loop, float LineSize, Vector2[] Points, Color VertexColor, LineStyle Style, UVType UvType);
