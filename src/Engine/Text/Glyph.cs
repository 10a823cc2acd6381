namespace Engine;

/// <summary>Where a glyph's picture stands: around its origin, in shares of the font size, and in the atlas, in pixels.</summary>
public readonly record struct Glyph(Rect Bounds, Rect Pixels)
{
    public bool IsBlank => Pixels.Width == 0;
}
