using SkiaSharp;

namespace Engine;

/// <summary>A glyph's distances from its outline, a byte a pixel, and where they stand around its origin.</summary>
internal sealed record GlyphPicture(int Left, int Top, int Width, int Height, byte[] Distances)
{
    /// <summary>Draws a glyph with a margin around it; none for one without an outline, such as a blank.</summary>
    public static GlyphPicture? Draw(FontFace face, ushort glyph, int margin)
    {
        using var path = face.Font.GetGlyphPath(glyph);
        if (path is null || path.IsEmpty)
            return null;
        var outline = path.TightBounds;
        var left = (int)MathF.Floor(outline.Left) - margin;
        var top = (int)MathF.Floor(outline.Top) - margin;
        var width = (int)MathF.Ceiling(outline.Right) + margin - left;
        var height = (int)MathF.Ceiling(outline.Bottom) + margin - top;
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black })
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(-left, -top);
            canvas.DrawPath(path, paint);
        }
        return new GlyphPicture(left, top, width, height, DistanceField.FromCoverage(bitmap.GetPixelSpan(), bitmap.RowBytes, width, height, margin));
    }
}
