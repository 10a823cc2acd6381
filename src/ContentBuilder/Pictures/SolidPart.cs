using SkiaSharp;

namespace ContentBuilder.Pictures;

/// <summary>Finds where a picture hides all that lies behind it.</summary>
internal static class SolidPart
{
    /// <summary>Looked at in squares of so many pixels.</summary>
    private const int Step = 8;

    /// <summary>The least width and height that are worth the look, in pixels.</summary>
    private const int Least = 128;

    public static SKRectI Find(SKBitmap pixels)
    {
        if (pixels.Width < Least || pixels.Height < Least)
            return SKRectI.Empty;
        var (columns, rows) = ((pixels.Width + Step - 1) / Step, (pixels.Height + Step - 1) / Step);
        var (best, bestSize) = (SKRectI.Empty, 0L);
        // How many squares above each other are solid, down to this row.
        var heights = new int[columns];
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
                heights[column] = IsSolid(pixels, column * Step, row * Step) ? heights[column] + 1 : 0;
            for (var right = 0; right < columns; right++)
            {
                var height = heights[right];
                for (var left = right; left >= 0 && (height = Math.Min(height, heights[left])) > 0; left--)
                {
                    var part = new SKRectI(
                        left * Step, (row + 1 - height) * Step, Math.Min((right + 1) * Step, pixels.Width), Math.Min((row + 1) * Step, pixels.Height));
                    if ((long)part.Width * part.Height > bestSize)
                        (best, bestSize) = (part, (long)part.Width * part.Height);
                }
            }
        }
        return best.Width < Least || best.Height < Least ? SKRectI.Empty : best;
    }

    private static bool IsSolid(SKBitmap pixels, int left, int top)
    {
        var bytes = pixels.GetPixelSpan();
        for (var y = top; y < Math.Min(top + Step, pixels.Height); y++)
            for (var x = left; x < Math.Min(left + Step, pixels.Width); x++)
                if (bytes[y * pixels.RowBytes + x * 4 + 3] < 255)
                    return false;
        return true;
    }
}
